/*
 * Generates streets and houses for every city by plain geometry, so the same ids and coordinates
 * come out at each start. Everything is computed when the module loads: each city gets all ten
 * titles, and each street 48 houses.
 */
import type { Texts } from '../common/call';
import { cities, type Place } from './places';

const HOUSES = 48;
const HOUSE_GAP = 0.00015;

export type Street = { id: string; title: Texts; city: Place; houses: House[] };
export type House = { number: string; latitude: number; longitude: number };

export const streetTitles: Texts[] = [
  ['Abovyan Street', 'улица Абовяна', 'Աբովյան փողոց'],
  ['Tumanyan Street', 'улица Туманяна', 'Թումանյան փողոց'],
  ['Mashtots Avenue', 'проспект Маштоца', 'Մաշտոցի պողոտա'],
  ['Komitas Avenue', 'проспект Комитаса', 'Կոմիտասի պողոտա'],
  ['Sayat-Nova Avenue', 'проспект Саят-Новы', 'Սայաթ-Նովայի պողոտա'],
  ['Baghramyan Avenue', 'проспект Баграмяна', 'Բաղրամյան պողոտա'],
  ['Isahakyan Street', 'улица Исаакяна', 'Իսահակյան փողոց'],
  ['Teryan Street', 'улица Теряна', 'Տերյան փողոց'],
  ['Garden Street', 'Садовая улица', 'Այգեստանի փողոց'],
  ['Station Street', 'Вокзальная улица', 'Կայարանի փողոց'],
];

/** Streets run out from the middle of their city like the rays of a star. */
const makeStreet = (city: Place, title: Texts, index: number): Street => {
  // Ten streets lie 36 degrees apart. Index 0 points east, and index 5 runs the opposite way.
  const angle = (index / streetTitles.length) * 2 * Math.PI;
  // The id, such as "101-3", contains the title's index, so reordering `streetTitles` changes ids
  // and directions. Houses start three gaps out, which keeps the first ones of different streets
  // apart.
  return {
    id: `${city.id}-${index}`,
    title,
    city,
    houses: Array.from({ length: HOUSES }, (_, i) => ({
      number: String(i + 1),
      latitude: city.latitude + Math.sin(angle) * HOUSE_GAP * (i + 3),
      longitude: city.longitude + Math.cos(angle) * HOUSE_GAP * (i + 3),
    })),
  };
};

export const streets: readonly Street[] = cities.flatMap((city) =>
  streetTitles.map((title, index) => makeStreet(city, title, index)),
);
