/*
 * Holds a two-level tree of regions and their cities, with names and coordinates, and gives three
 * views of it: a flat list of cities, the region of a city, and the lists from which the app lets
 * people choose a place. The ids tie these together: a city's id is its region's id times 100 plus
 * a running number.
 */
import type { LocationList } from '@/api/endpoints/LocationList';
import type { Call, Texts } from '../common/call';

/**
 * Regions and cities have the same shape; only regions have `cities`.
 */
export type Place = { id: number; title: Texts; latitude: number; longitude: number; cities?: readonly Place[] };

const place = (
  id: number,
  en: string,
  ru: string,
  am: string,
  latitude: number,
  longitude: number,
  cities?: Place[],
): Place => ({
  id,
  title: [en, ru, am],
  latitude,
  longitude,
  cities,
});

/**
 * A new city must keep to the numbering, or `regionOf` finds the wrong region. That leaves room
 * for 99 cities in each region. No region can have the id 0, which `locationList` uses for the
 * list of regions.
 */
export const regions: readonly Place[] = [
  place(1, 'Yerevan', 'Ереван', 'Երևան', 40.1776, 44.5126, [
    place(101, 'Kentron', 'Кентрон', 'Կենտրոն', 40.1811, 44.5136),
    place(102, 'Arabkir', 'Арабкир', 'Արաբկիր', 40.2043, 44.5011),
    place(103, 'Ajapnyak', 'Ачапняк', 'Աջափնյակ', 40.1975, 44.4665),
    place(104, 'Davtashen', 'Давташен', 'Դավթաշեն', 40.2205, 44.4892),
    place(105, 'Nor Nork', 'Нор Норк', 'Նոր Նորք', 40.1957, 44.5631),
    place(106, 'Shengavit', 'Шенгавит', 'Շենգավիթ', 40.1508, 44.4884),
    place(107, 'Erebuni', 'Эребуни', 'Էրեբունի', 40.1405, 44.5383),
  ]),
  place(2, 'Kotayk', 'Котайк', 'Կոտայք', 40.27, 44.63, [
    place(201, 'Abovyan', 'Абовян', 'Աբովյան', 40.2739, 44.6256),
    place(202, 'Hrazdan', 'Раздан', 'Հրազդան', 40.5, 44.7667),
    place(203, 'Tsaghkadzor', 'Цахкадзор', 'Ծաղկաձոր', 40.5326, 44.7203),
  ]),
  place(3, 'Shirak', 'Ширак', 'Շիրակ', 40.79, 43.85, [
    place(301, 'Gyumri', 'Гюмри', 'Գյումրի', 40.7894, 43.8475),
    place(302, 'Artik', 'Артик', 'Արթիկ', 40.6172, 43.9764),
  ]),
  place(4, 'Lori', 'Лори', 'Լոռի', 40.81, 44.49, [
    place(401, 'Vanadzor', 'Ванадзор', 'Վանաձոր', 40.8128, 44.4883),
    place(402, 'Stepanavan', 'Степанаван', 'Ստեփանավան', 41.0099, 44.3841),
  ]),
  place(5, 'Ararat', 'Арарат', 'Արարատ', 39.95, 44.55, [
    place(501, 'Artashat', 'Арташат', 'Արտաշատ', 39.9539, 44.5506),
    place(502, 'Masis', 'Масис', 'Մասիս', 40.0669, 44.4358),
  ]),
  place(6, 'Syunik', 'Сюник', 'Սյունիք', 39.2, 46.4, [
    place(601, 'Kapan', 'Капан', 'Կապան', 39.2075, 46.4058),
    place(602, 'Goris', 'Горис', 'Գորիս', 39.5111, 46.3417),
  ]),
];

export const cities: readonly Place[] = regions.flatMap((region) => region.cities ?? []);

/**
 * City 203 gives 2, which is Kotayk. An id that fits no region gives the first one, Yerevan; so
 * does a region's own id, since 3 / 100 rounds down to 0.
 */
export const regionOf = (cityId: number) => regions.find(({ id }) => id === Math.floor(cityId / 100)) ?? regions[0];

/** The two-level list: regions under "0", cities under their region's id. */
export function locationList({ say }: Call): LocationList {
  const pairs = (places: typeof regions) => places.map(({ id, title }): [string, number] => [say(title), id]);
  // In English this gives { 0: [['Yerevan', 1], …], 1: [['Kentron', 101], …], … }. A region
  // without cities would have an empty list.
  return { 0: pairs(regions), ...Object.fromEntries(regions.map(({ id, cities = [] }) => [id, pairs(cities)])) };
}
