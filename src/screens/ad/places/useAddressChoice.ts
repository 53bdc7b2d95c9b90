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
import type { AddressPoint, AddressSelectorParams } from './AddressSelectorParams';
import { type ChosenAddress, getSavedAddress, hasPoint, isNewPlace, needsBuilding, noPoint } from './addressRules';
import { getMarkerRegion, readPoint } from '../maps/mapRegions';

const TYPING_PAUSE = 300;
/** In ms: an emptied house number clears the point only after this time, as people often go on to type another. */
const CLEARING_DELAY = 1000;

export type AddressField = 'street' | 'building';

type AddressState = ChosenAddress & {
  /** Taken from a suggestion, from the caller or from the map. */
  chosenStreet: string;
  chosenBuilding: string;
  /** The label of the marker on the map. */
  markerName: string;
  /** The street last found for a point on the map. */
  mapStreet: string;
  /** The point is only the middle of a region or city. */
  isRegionPoint: boolean;
};

function getStart(params: AddressSelectorParams): AddressState {
  const { useLegacyApi, street = '', building = '', geo, isRegionCords, addressMapValue = '' } = params;
  const isOnMap = hasPoint(geo);
  return {
    street,
    building,
    chosenStreet: street,
    chosenBuilding: building,
    point: isOnMap ? geo : noPoint,
    markerName: useLegacyApi && isOnMap ? street : '',
    mapStreet: addressMapValue,
    isRegionPoint: !!isRegionCords,
    isFromMap: false,
    isBuildingPicked: false,
  };
}

/** An address that people type, pick from suggestions or find on the map. */
export function useAddressChoice(params: AddressSelectorParams, map: RefObject<MapHandle | null>) {
  const { useLegacyApi, geo, locationId, streetOnly = MapMode.All } = params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [getPlaces] = useLazyGetAutocompletePlacesQuery();
  const [getHouses] = useLazyGetHouseSuggestionsQuery();
  const [getPlaceDetails] = useLazyGetPlaceDetailsQuery();
  const [getAddressDetails] = useLazyGetAddressDetailsQuery();
  const [getAddressAt] = useLazyGetAddressDetailsByCoordinatesQuery();
  const [address, setAddress] = useState(() => getStart(params));
  const [streets, setStreets] = useState<AddressSuggestion[]>([]);
  const [houses, setHouses] = useState<AddressSuggestion[]>([]);
  const typing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Only the latest look-up may fill in the address. */
  const lookUps = useRef(0);
  /** True until the position of the latest choice is known: until then, saving would store an old one. */
  const [isLookingUp, setIsLookingUp] = useState(false);
  /**
   * The suggestions hide the map. After one is picked, the map opens again at this old point, and may report it late:
   * `moveMap` ignores that.
   */
  const pointBeforePick = useRef<AddressPoint>(undefined);

  const hasBuildingField = needsBuilding(params);
  const streetOfHouses = address.street || address.mapStreet;
  const change = (part: Partial<AddressState>) => setAddress((current) => ({ ...current, ...part }));

  const lookUp = async <Reply>(request: PromiseLike<{ data?: Reply }>, isStart = false) => {
    const own = ++lookUps.current;
    setIsLookingUp(!isStart);
    const reply = await request;
    if (own !== lookUps.current) return undefined;
    setIsLookingUp(false);
    return reply;
  };

  const forgetLookUps = () => {
    lookUps.current++;
    setIsLookingUp(false);
  };

  const showOnMap = (point: AddressPoint) =>
    map.current?.animateToRegion(getMarkerRegion({ latitude: point.lat, longitude: point.long }), 100);

  /** Looks up where the chosen street and building are. An address that the screen opened with stays in any case. */
  const fetchAddress = async ({ chosenStreet, chosenBuilding, isRegionPoint }: AddressState, isStart: boolean) => {
    if (!chosenStreet || isRegionPoint || (hasBuildingField && !chosenBuilding)) return;
    const wanted = [chosenStreet, chosenBuilding].filter(Boolean).join(',');
    const reply = await lookUp(getAddressDetails({ locationId, address: wanted, mode: streetOnly }), isStart);
    if (!reply?.data) return;

    const { lat, lng, address: markerName = '' } = reply.data;
    if (lat && lng) {
      const point = { lat, long: lng };
      change({ point, markerName });
      showOnMap(point);
    } else if (!isStart) {
      change({ street: '', building: '', point: hasPoint(geo) ? geo : noPoint, markerName });
      dispatch(openMessageOverlay({ title: '', body: t('wrong_address_selected'), type: 'error' }));
    }
  };

  /** Looks up the address at a point. When the screen opens, that only fills in an empty address. */
  const fetchAddressAt = async ({ latitude, longitude }: MapPoint, isStart: boolean) => {
    const reply = await lookUp(getAddressAt({ latitude, longitude, mode: streetOnly }), isStart);
    if (!reply || (isStart && !reply.data?.address)) return;
    const { address: whole = '', street = '', building = '' } = reply.data ?? {};
    change({ mapStreet: street });
    if (isStart && (address.street || address.building)) return;
    // The house chosen before may be in another street, so it is dropped.
    change({ street: whole, building, chosenStreet: street, chosenBuilding: '', markerName: whole, isFromMap: true });
  };

  const start = useEffectEvent(() => {
    if (!hasPoint(geo) || params.isRegionCords) fetchAddress(address, true);
    else if (!useLegacyApi) fetchAddressAt(readPoint(geo.lat, geo.long), true);
  });

  const stop = useEffectEvent(() => {
    clearTimeout(typing.current);
    clearTimeout(clearing.current);
    lookUps.current++;
  });

  useEffect(() => {
    const starting = setTimeout(() => start());
    return () => {
      clearTimeout(starting);
      stop();
    };
  }, []);

  /** Clears the point after a while, unless a new one has been found by then. */
  const clearPointSoon = () => {
    const { point } = address;
    clearTimeout(clearing.current);
    clearing.current = setTimeout(
      () => setAddress((current) => (current.point === point ? { ...current, point: noPoint } : current)),
      CLEARING_DELAY,
    );
  };

  const typeStreet = (street: string) => {
    forgetLookUps();
    clearTimeout(typing.current);
    // Nothing of the previous address belongs to the typed street.
    change({
      street,
      building: '',
      chosenStreet: '',
      chosenBuilding: '',
      point: noPoint,
      mapStreet: '',
      isFromMap: false,
      isBuildingPicked: false,
    });
    if (street) {
      const place = useLegacyApi ? { mode: MapMode.All } : { mode: streetOnly, locationId };
      typing.current = setTimeout(
        async () => setStreets((await getPlaces({ input: street, ...place })).data ?? []),
        TYPING_PAUSE,
      );
    } else setStreets([]);
  };

  const typeBuilding = async (building: string) => {
    forgetLookUps();
    change({ building, isFromMap: false, isBuildingPicked: false });
    if (!building) return clearPointSoon();
    setHouses((await getHouses({ locationId, street: streetOfHouses, input: building })).data ?? []);
  };

  const pickPlace = async ({ place_id, description }: AddressSuggestion) => {
    change({ street: description });
    setStreets([]);
    const reply = await lookUp(getPlaceDetails({ placeId: place_id }));
    if (!reply?.data) return;
    const { lat, lng, address: markerName = '' } = reply.data;
    const point = lat && lng ? { lat, long: lng } : noPoint;
    change({ point, markerName });
    if (hasPoint(point)) showOnMap(point);
  };

  const pick = (suggestion: AddressSuggestion, field: AddressField) => {
    clearTimeout(typing.current);
    if (useLegacyApi) return pickPlace(suggestion);
    const text = suggestion.description;
    const picked: Partial<AddressState> =
      field === 'street'
        ? { street: text, chosenStreet: text }
        : {
            chosenStreet: address.chosenStreet || streetOfHouses,
            building: text,
            chosenBuilding: text,
            isFromMap: false,
            isBuildingPicked: true,
          };
    pointBeforePick.current = address.point;
    // The look-up may fail, and the previous point belongs to another address.
    const next = { ...address, ...picked, point: noPoint, isRegionPoint: false };
    setAddress(next);
    if (field === 'street') setStreets([]);
    else setHouses([]);
    return fetchAddress(next, false);
  };

  const moveMap = (centre: MapPoint & Partial<MapRegion>, isMoved = true) => {
    const before = pointBeforePick.current;
    pointBeforePick.current = undefined;
    if (!isMoved || !isNewPlace(centre, address.point) || (before && !isNewPlace(centre, before))) return;
    change({ point: { lat: centre.latitude, long: centre.longitude } });
    fetchAddressAt(centre, false);
  };

  return {
    address,
    canEditBuilding: !!(streetOfHouses || address.building),
    isLookingUp,
    suggestions: { street: streets, building: houses },
    typeStreet,
    typeBuilding,
    pick,
    moveMap,
    getSaved: () => getSavedAddress(address, params, houses),
  };
}
