import { forSearch } from '../../src/common/forSearch';
import type { Call, Texts } from '../common/call';
import { type Street, streets, streetTitles } from './streets';

/** A street that is known by its name in each language; any other stays as it was typed. */
export const sayStreet = ({ say }: Pick<Call, 'say'>, typed: string) =>
  say(streetTitles.find((titles) => titles.includes(typed)) ?? typed);

/** The street that an address names, in the town that it names: every town has the same streets. */
export function findStreet(address: string, among: readonly Street[] = streets) {
  const words = forSearch(address);
  const nameIn = (title: Texts, text: string) => title.map(forSearch).find((name) => text.includes(name));
  const found = among.filter(({ title }) => nameIn(title, words));
  // Some streets are called after a town.
  const rest = words.replace(nameIn(found[0]?.title ?? [], words) ?? '', '');
  return found.find(({ city }) => nameIn(city.title, rest)) ?? found[0];
}

/** Where an address is on the map, as far as that is known. */
export function findHouse(address: string) {
  const houses = findStreet(address)?.houses;
  const number = /\d+/.exec(address)?.[0];
  return houses?.find((house) => house.number === number) ?? houses?.[0];
}
