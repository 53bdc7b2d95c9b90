import type { Call, Service } from '../call';
import { regions } from '../seed/places';

/** The two-level list: regions under "0", cities under their region's id. */
export const locationList = ({ say }: Call) => ({
  0: regions.map(({ id, title }) => [say(title), id]),
  ...Object.fromEntries(regions.map(({ id, cities = [] }) => [id, cities.map((city) => [say(city.title), city.id])])),
});

export const Location: Service = {
  getList: locationList,
};
