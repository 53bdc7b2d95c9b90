import { forSearch } from '../../src/common/forSearch';
import type { Call, Texts } from '../common/call';
import { type Street, streets, streetTitles } from './streets';

/** A street's name in the request's language, or as it was typed if it isn't in `streetTitles`. */
export const sayStreet = ({ say }: Pick<Call, 'say'>, typed: string) =>
  say(streetTitles.find((titles) => titles.includes(typed)) ?? typed);

/** The street in an address. All cities have the same streets, so the name of the city counts, too. */
export function findStreet(address: string, among: readonly Street[] = streets) {
  const words = forSearch(address);
  const nameIn = (title: Texts, text: string) => title.map(forSearch).find((name) => text.includes(name));
  const found = among.filter(({ title }) => nameIn(title, words));
  // Some streets have the name of a city, such as Abovyan.
  const rest = words.replace(nameIn(found[0]?.title ?? [], words) ?? '', '');
  return found.find(({ city }) => nameIn(city.title, rest)) ?? found[0];
}

/** The house of an address; without a known number, the first one of the street. */
export function findHouse(address: string) {
  const houses = findStreet(address)?.houses;
  const number = /\d+/.exec(address)?.[0];
  return houses?.find((house) => house.number === number) ?? houses?.[0];
}
