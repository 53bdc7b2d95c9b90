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
import type { AddressSelectorParams } from './AddressSelectorParams';
import {
  type Address,
  findKnown,
  getPlace,
  getSaved,
  getStart,
  hasPoint,
  isEmpty,
  isSameText,
  needsBuilding,
  withKnown,
  withoutStreet,
  withPin,
  withStreet,
} from './addressRules';
import { getMarkerRegion, getStreetRegion, readPoint } from '../maps/mapRegions';

const TYPING_PAUSE = 300;
/** In degrees: a map that is wider shows far more than a town, so that its pin stands at no house. */
const WIDEST_TOWN = 0.5;

export type AddressField = 'street' | 'building';

/** An address that people type, pick from suggestions or find on the map. */
export function useAddressChoice(params: AddressSelectorParams, map: RefObject<MapHandle | null>) {
  const { useLegacyApi, geo, isRegionCords, locationId, streetOnly = MapMode.All, addressMapValue = '' } = params;
  /** The place of the address that the screen opened with. Only on a map that moves may people have put a pin there. */
  const startPoint = hasPoint(geo) && !isRegionCords && !useLegacyApi ? geo : undefined;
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
  const [streets, setStreets] = useState<AddressSuggestion[]>([]);
  const [houses, setHouses] = useState<AddressSuggestion[]>([]);
  const typing = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The look-ups under way. A reply counts only while its look-up is among them. */
  const lookUps = useRef<{ [kind in 'pin' | 'house']?: Promise<boolean> }>({});
  const isTouched = useRef(false);
  /** False until the map has said whether it knows a street where the screen opened. That matters once people type. */
  const isStartKnown = useRef(!startPoint);
  /** Whether the pin was moved while the map showed too much for a look-up. */
  const isPinMoved = useRef(false);

  /** The map moves to the new place, unless `isShown`: then it is there already. */
  const change = (next: Address, isShown = false) => {
    const place = getPlace(next);
    if (!isShown && hasPoint(place) && place !== getPlace(latest.current)) {
      isPinMoved.current = false;
      map.current?.animateToRegion(getMarkerRegion({ latitude: place.lat, longitude: place.long }), 100);
    }
    latest.current = next;
    setAddress(next);
  };

  /** `work` resolves to false if the address can't be saved after it. */
  const lookUp = (kind: 'pin' | 'house', work: (counts: () => boolean) => Promise<false | void>) => {
    const own: Promise<boolean> = work(() => lookUps.current[kind] === own).then((outcome) => {
      if (lookUps.current[kind] === own) delete lookUps.current[kind];
      return outcome !== false;
    });
    lookUps.current[kind] = own;
  };

  /** Looks up where the address is. If the map doesn't know it, a suggestion that people have picked is refused. */
  const findHouse = async (counts: () => boolean, picked?: AddressSuggestion) => {
    const { street, building } = latest.current;
    const words = [street || addressMapValue, building].filter(Boolean).join(',');
    const { data } = await (picked && useLegacyApi
      ? getPlaceDetails({ placeId: picked.place_id })
      : getAddressDetails({ locationId, address: words, mode: streetOnly }));
    if (!data || !counts()) return;
    const { lat, lng, address: markerName } = data;
    if (lat && lng) return change(withKnown(latest.current, { lat, long: lng }, markerName));
    if (!picked || useLegacyApi) return;
    change({ ...latest.current, street: '', building: '' });
    dispatch(openMessageOverlay({ title: '', body: t('wrong_address_selected'), type: 'error' }));
    return false;
  };

  /** Looks up whether there is a street where the screen opened. If so, it fills in an empty address. */
  const lookUpStart = () =>
    lookUp('pin', async (counts) => {
      if (!startPoint) return;
      const { data } = await getAddressAt({ ...readPoint(startPoint.lat, startPoint.long), mode: streetOnly });
      if (!data || !counts()) return;
      isStartKnown.current = true;
      if (!data.street) change(withoutStreet(latest.current, startPoint), true);
      else if (!isTouched.current && isEmpty(latest.current)) change(withPin(latest.current, startPoint, data), true);
    });

  const start = useEffectEvent(() => {
    if (!isStartKnown.current) lookUpStart();
    else if (!hasPoint(geo) && address.street && (address.building || !needsBuilding(params)))
      lookUp('house', (counts) => findHouse(counts));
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
    if (!isStartKnown.current && !lookUps.current.pin) lookUpStart();
    change(next);
  };

  const typeStreet = (street: string) => {
    type(withStreet(latest.current, street));
    clearTimeout(typing.current);
    if (!street) return setStreets([]);
    const place = useLegacyApi ? { mode: MapMode.All } : { mode: streetOnly, locationId };
    typing.current = setTimeout(
      async () => setStreets((await getPlaces({ input: street, ...place })).data ?? []),
      TYPING_PAUSE,
    );
  };

  const typeBuilding = (building: string) => {
    type({ ...latest.current, building });
    if (!building) return setHouses([]);
    const street = latest.current.street || addressMapValue;
    lookUp('house', async (counts) => {
      const { data = [] } = await getHouses({ locationId, street, input: building });
      if (!counts()) return;
      setHouses(data);
      const isSuggested = data.some(({ description }) => description === building);
      if (isSuggested && !findKnown(latest.current)) await findHouse(counts);
    });
  };

  const pick = (suggestion: AddressSuggestion, field: AddressField) => {
    clearTimeout(typing.current);
    isTouched.current = true;
    isStartKnown.current = true;
    isPinMoved.current = false;
    lookUps.current = {};
    change({ ...latest.current, [field]: suggestion.description, pin: undefined });
    if (field === 'street') setStreets([]);
    else setHouses([]);

    const isWhole = field === 'building' || !needsBuilding(params);
    if (isWhole || latest.current.building)
      lookUp('house', (counts) => findHouse(counts, isWhole ? suggestion : undefined));
  };

  const moveMap = (centre: MapPoint & Partial<MapRegion>, isMoved: boolean) => {
    if (isMoved) isPinMoved.current = true;
    if (!isPinMoved.current || (centre.longitudeDelta ?? 0) > WIDEST_TOWN) return;
    isPinMoved.current = false;
    isTouched.current = true;
    const { latitude, longitude } = centre;
    const before = latest.current;
    lookUps.current = {};
    lookUp('pin', async (counts) => {
      const reply = await getAddressAt({ latitude, longitude, mode: streetOnly });
      if (!counts()) return;
      // Shows the error if there is no reply.
      const there = await withoutVeil(async () => reply);
      if (there) {
        isStartKnown.current = true;
        const isTyped = !isSameText(latest.current, before);
        return change(withPin(latest.current, { lat: latitude, long: longitude }, there, isTyped), !isTyped);
      }
      const place = getPlace(latest.current);
      const back = hasPoint(place) ? place : geo;
      if (hasPoint(back))
        map.current?.animateToRegion({ ...getStreetRegion(centre), ...centre, ...readPoint(back.lat, back.long) });
      return false;
    });
  };

  return {
    address,
    canEditBuilding: !!(address.street || address.building || addressMapValue),
    suggestions: { street: streets, building: houses },
    typeStreet,
    typeBuilding,
    pick,
    moveMap,
    /** Waits until the place of the address is known. False if the address can't be saved. */
    finish: async () => {
      const outcomes = Object.values(lookUps.current);
      if (!isTouched.current || !outcomes.length) return true;
      return withLoadingVeil(async () => ({ data: !(await Promise.all(outcomes)).includes(false) }));
    },
    getSaved: () => getSaved(latest.current, params),
  };
}
