import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type AddressSuggestion,
  useLazyGetAddressDetailsByCoordinatesQuery,
  useLazyGetAddressDetailsQuery,
  useLazyGetAutocompletePlacesQuery,
  useLazyGetHouseSuggestionsQuery,
  useLazyGetPlaceDetailsQuery,
} from '@/api/endpoints/location';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { MapMode } from '@/common/enums';
import type { MapHandle } from '@/platform/mapProps';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { withLoadingVeil, withoutVeil } from '@/store/withLoadingVeil';
import type { AddressPoint, AddressSelectorParams } from './AddressSelectorParams';
import {
  type Address,
  findPlace,
  getSaved,
  getStart,
  hasPoint,
  isEmpty,
  needsBuilding,
  withKnown,
  withoutPin,
  withPin,
  withStreet,
} from './addressRules';
import { getMarkerRegion, getStreetRegion, readPoint } from '../maps/mapRegions';

const TYPING_PAUSE = 300;
/** In degrees: on a wider map, which shows far more than a town, the pin can't point at a house. */
const WIDEST_TOWN = 0.5;

export type AddressField = 'street' | 'building';

/** An address that people type, pick from suggestions or find on the map. */
export function useAddressChoice(params: AddressSelectorParams, map: RefObject<MapHandle | null>) {
  const { useLegacyApi, geo, isRegionCords, locationId, streetOnly = MapMode.All, addressMapValue = '' } = params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [getPlaces] = useLazyGetAutocompletePlacesQuery();
  const [getHouses] = useLazyGetHouseSuggestionsQuery();
  const [getPlaceDetails] = useLazyGetPlaceDetailsQuery();
  const [getAddressDetails] = useLazyGetAddressDetailsQuery();
  const [getAddressAt] = useLazyGetAddressDetailsByCoordinatesQuery();
  const [address, setAddress] = useState(() => getStart(params));
  /** The newest address, also for replies that come between two redraws. */
  const latest = useRef(address);
  const [suggestions, setSuggestions] = useState<{ [field in AddressField]?: AddressSuggestion[] }>({});
  const typing = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The look-ups under way. A reply counts only while its look-up is among them. */
  const lookUps = useRef<{ [kind in 'pin' | 'house']?: Promise<boolean> }>({});
  const isTouched = useRef(false);
  /**
   * The point that the screen opened with, until the map has said whether it knows a street there. If it knows none,
   * the point stays when people change the name. Unset with the old API, where nobody can have put a pin.
   */
  const startPoint = useRef(hasPoint(geo) && !isRegionCords && !useLegacyApi ? geo : undefined);
  /** True after people have moved the map, until it is zoomed in enough to look up what is at the pin. */
  const isPinMoved = useRef(false);
  const stopWaiting = useRef(() => {});

  /** The map moves to the new place, unless `isShown`: then it is there already. */
  const change = (next: Address, isShown = false) => {
    const point = findPlace(next)?.point;
    if (!isShown && point && point !== findPlace(latest.current)?.point) {
      isPinMoved.current = false;
      map.current?.animateToRegion(getMarkerRegion({ latitude: point.lat, longitude: point.long }), 100);
    }
    latest.current = next;
    setAddress(next);
  };

  /** Passes the reply to `take`, unless it is out of date. If `take` returns false, the address can't be saved. */
  const lookUp = <Data>(
    kind: 'pin' | 'house',
    request: PromiseLike<{ data?: Data }>,
    take: (reply: { data?: Data }) => false | void | Promise<boolean>,
  ) => {
    const own: Promise<boolean> = Promise.resolve(request).then(async (reply) => {
      const isDone = lookUps.current[kind] !== own || (await take(reply)) !== false;
      if (lookUps.current[kind] === own) delete lookUps.current[kind];
      return isDone;
    });
    lookUps.current[kind] = own;
    return own;
  };

  /** Looks up where the address is. If the map doesn't know it, a suggestion that people have picked is refused. */
  const findHouse = (picked?: AddressSuggestion) => {
    const { street, building } = latest.current;
    const words = [street || addressMapValue, building].filter(Boolean).join(',');
    const request =
      picked && useLegacyApi
        ? getPlaceDetails({ placeId: picked.place_id })
        : getAddressDetails({ locationId, address: words, mode: streetOnly });
    return lookUp('house', request, ({ data }) => {
      if (data?.lat && data.lng)
        return change(withKnown(latest.current, { lat: data.lat, long: data.lng }, data.address));
      if (!data || !picked || useLegacyApi) return;
      change({ ...latest.current, street: '', building: '' });
      dispatch(openMessageOverlay({ title: '', body: t('wrong_address_selected'), type: 'error' }));
      return false;
    });
  };

  /**
   * Looks up what is at the pin. Replaces the words only if the address is still `older`. `moved` is the region to
   * which people have moved the map.
   */
  const lookUpPin = (point: AddressPoint, older?: Address, moved?: MapRegion) => {
    const request = getAddressAt({ ...readPoint(point.lat, point.long), mode: streetOnly });
    lookUp('pin', request, (reply) => {
      if (reply.data) {
        startPoint.current = undefined;
        const keepsWords = latest.current !== older;
        return change(withPin(latest.current, point, reply.data, keepsWords), !moved || !keepsWords);
      }
      if (!moved) return;
      // Shows the error.
      withoutVeil(async () => reply);
      const back = findPlace(latest.current)?.point ?? geo;
      if (hasPoint(back)) map.current?.animateToRegion({ ...moved, ...readPoint(back.lat, back.long) });
      return false;
    });
  };

  /** Looks up whether there is a street where the screen opened. If so, it fills in an empty address. */
  const lookUpStart = () => {
    if (startPoint.current && !lookUps.current.pin)
      lookUpPin(startPoint.current, isEmpty(latest.current) ? latest.current : undefined);
  };

  const start = useEffectEvent(() => {
    lookUpStart();
    if (!hasPoint(geo) && address.street && (address.building || !needsBuilding(params))) findHouse();
  });

  const stop = useEffectEvent(() => {
    clearTimeout(typing.current);
    lookUps.current = {};
  });

  useEffect(() => {
    const starting = setTimeout(() => start());
    return () => {
      clearTimeout(starting);
      stop();
    };
  }, []);

  const type = (next: Address) => {
    isTouched.current = true;
    delete lookUps.current.house;
    lookUpStart();
    change(next);
  };

  const typeStreet = (street: string) => {
    type(withStreet(latest.current, street));
    clearTimeout(typing.current);
    if (!street) return setSuggestions({});
    const place = useLegacyApi ? { mode: MapMode.All } : { mode: streetOnly, locationId };
    typing.current = setTimeout(
      async () => setSuggestions({ street: (await getPlaces({ input: street, ...place })).data }),
      TYPING_PAUSE,
    );
  };

  const typeBuilding = (building: string) => {
    type({ ...latest.current, building });
    if (!building) return setSuggestions({});
    const street = latest.current.street || addressMapValue;
    lookUp('house', getHouses({ locationId, street, input: building }), ({ data }) => {
      setSuggestions({ building: data });
      const isSuggested = data?.some(({ description }) => description === building);
      if (isSuggested && !findPlace(latest.current)?.words) return findHouse();
    });
  };

  const pick = (suggestion: AddressSuggestion, field: AddressField) => {
    clearTimeout(typing.current);
    isTouched.current = true;
    startPoint.current = undefined;
    isPinMoved.current = false;
    lookUps.current = {};
    change({ ...withoutPin(latest.current), [field]: suggestion.description });
    setSuggestions({});
    const isWhole = field === 'building' || !needsBuilding(params);
    if (isWhole || latest.current.building) findHouse(isWhole ? suggestion : undefined);
  };

  const moveMap = (centre: MapPoint & Partial<MapRegion>, isMoved: boolean) => {
    if (isMoved) isPinMoved.current = true;
    if (!isPinMoved.current || (centre.longitudeDelta ?? 0) > WIDEST_TOWN) return;
    isPinMoved.current = false;
    isTouched.current = true;
    lookUps.current = {};
    const point = { lat: centre.latitude, long: centre.longitude };
    lookUpPin(point, latest.current, { ...getStreetRegion(centre), ...centre });
  };

  return {
    address,
    canEditBuilding: !!(address.street || address.building || addressMapValue),
    suggestions,
    typeStreet,
    typeBuilding,
    pick,
    moveMap,
    /** Waits until the place of the address is known. False if the address can't be saved. */
    finish: async () => {
      const running = Object.values(lookUps.current);
      if (!isTouched.current || !running.length) return true;
      const finished = Promise.all(running).then((outcomes) => !outcomes.includes(false));
      const stopped = new Promise<boolean>((resolve) => {
        stopWaiting.current = () => resolve(false);
      });
      return withLoadingVeil(async () => ({ data: await Promise.race([finished, stopped]) }));
    },
    /** Ends the wait of `finish`. */
    stop: () => stopWaiting.current(),
    getSaved: () => getSaved(latest.current, params),
  };
}
