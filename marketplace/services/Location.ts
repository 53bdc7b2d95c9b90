/*
 * Finds addresses among the streets of the catalogue, from typed text, a chosen suggestion or a
 * point on the map. Suggestions carry a place id made of the street's id and the house number,
 * which is split again when the person picks one. The location id narrows the typed searches to a
 * region or city, and mode 1 switches the answers to street names alone.
 */
import { forSearch } from '../../src/common/forSearch';
import { findStreet } from '../catalogue/addresses';
import { locationList, regionOf } from '../catalogue/places';
import { type House, type Street, streets } from '../catalogue/streets';
import { type Call, number, type Service, text } from '../common/call';

const SUGGESTIONS = 8;
/** In degrees: a point further than this from every house has no address. */
const FAR = 0.05;

/** The streets of the chosen region or city, or all. */
function streetsWithin(call: Call) {
  // A city's id divided by 100 gives its region, so 305 belongs to region 3. An id of 0 means no
  // limit.
  const id = number(call, 'locationId');
  return id ? streets.filter(({ city }) => city.id === id || Math.floor(city.id / 100) === id) : streets;
}

/**
 * Takes the first run of digits: "12/4" gives "12". Without digits the result is empty, which
 * stands for no house number.
 */
const houseNumber = (address: string) => /\d+/.exec(address)?.[0] ?? '';

const isStreetOnly = (call: Call) => number(call, 'mode') === 1;

/** In street-only mode without house and city, as the form has fields of their own for these. */
const describe = (call: Call, { title, city }: Street, house?: string) =>
  isStreetOnly(call)
    ? call.say(title)
    : `${[call.say(title), house].filter(Boolean).join(' ')}, ${call.say(city.title)}`;

function findPlace(call: Call, street: Street | undefined, wanted: string) {
  // Without a wanted number the first house supplies the coordinates. A number that the street
  // lacks finds nothing, rather than a wrong house.
  const house = street?.houses.find(({ number }) => number === wanted) ?? (wanted ? undefined : street?.houses[0]);
  if (!street || !house) return { address: '' };
  return { lat: house.latitude, lng: house.longitude, address: describe(call, street, wanted) };
}

function findNearest({ latitude, longitude }: Omit<House, 'number'>) {
  let nearest: { street: Street; house: House; distance: number } | undefined;
  for (const street of streets) {
    for (const house of street.houses) {
      const distance = Math.hypot(house.latitude - latitude, house.longitude - longitude);
      // FAR is the limit until a first house is found, then each closer one lowers it. Houses at
      // equal distance keep the earlier one.
      if (distance < (nearest?.distance ?? FAR)) nearest = { street, house, distance };
    }
  }
  return nearest;
}

export const Location: Service = {
  getList: locationList,

  getAutocompletePlaces: (call) => {
    const house = houseNumber(text(call, 'input'));
    const words = forSearch(text(call, 'input')).match(/\p{L}+/gu) ?? [];
    const places = streetsWithin(call)
      .filter(({ title, city }) => {
        const names = forSearch(title.join(' '));
        const towns = forSearch([city.title, regionOf(city.id).title].flat().join(' '));
        // In this mode one word must match the street itself, or typing just a city would suggest
        // all its streets.
        const isNamed = !isStreetOnly(call) || words.some((word) => names.includes(word));
        return isNamed && words.every((word) => names.includes(word) || towns.includes(word));
      })
      .map((street) => ({ place_id: `${street.id}/${house}`, description: describe(call, street, house) }));
    // Lists streets of the same name only once, as they look alike without their city.
    const isFirst = ({ description }: (typeof places)[number], i: number) =>
      places.findIndex((place) => place.description === description) === i;
    // Duplicates go before the cut, so that they do not use up the eight places.
    return places.filter(isFirst).slice(0, SUGGESTIONS);
  },

  getHouseSuggestions: (call) =>
    (findStreet(text(call, 'street'), streetsWithin(call))?.houses ?? [])
      .filter(({ number }) => number.startsWith(text(call, 'input')))
      .slice(0, SUGGESTIONS)
      .map(({ number }) => ({ place_id: number, description: number })),

  getPlaceDetails: (call) => {
    // The id ends in a slash when no number was typed, so the house is then an empty string.
    const [id, house] = text(call, 'placeId').split('/');
    return findPlace(
      call,
      streets.find((street) => street.id === id),
      house,
    );
  },

  getAddressDetails: (call) => {
    const address = text(call, 'address');
    return findPlace(call, findStreet(address, streetsWithin(call)), houseNumber(address));
  },

  getAddressDetailsByCoordinates: (call) => {
    const nearest = findNearest({ latitude: number(call, 'latitude'), longitude: number(call, 'longitude') });
    if (!nearest) return {};
    const { street, house } = nearest;
    return {
      address: describe(call, street, house.number),
      street: call.say(street.title),
      building: isStreetOnly(call) ? house.number : undefined,
    };
  },
};
