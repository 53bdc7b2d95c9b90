import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type AddressSuggestion,
  type FoundAddress,
  useLazyGetAddressDetailsQuery,
  useLazyGetPlaceDetailsQuery,
} from '@/api/endpoints/location';
import { MapMode } from '@/common/enums';
import type { MapHandle } from '@/platform/mapProps';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import type { AddressSelectorParams } from './AddressSelectorParams';
import {
  type Address,
  type AddressField,
  getChange,
  needsBuilding,
  placeOf,
  withKnown,
  withStreet,
} from './addressRules';
import { useAddressOnMap } from './useAddressOnMap';
import { useAddressSuggestions } from './useAddressSuggestions';

/** An address that people type, pick from suggestions or find on the map. */
export function useAddressChoice(params: AddressSelectorParams, map: RefObject<MapHandle | null>) {
  const { useLegacyApi, locationId, streetOnly = MapMode.All, addressMapValue = '' } = params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [getPlaceDetails] = useLazyGetPlaceDetailsQuery();
  const [getAddressDetails] = useLazyGetAddressDetailsQuery();
  const { opened, address, latest, lookUps, change, checkOpened, removePin, moveMap } = useAddressOnMap(params, map);
  const { suggestions, suggestStreets, suggestHouses, endSuggestions } = useAddressSuggestions(params, latest);

  const askForPlace = () => {
    const { street, building } = latest.current;
    const words = [street || addressMapValue, building].filter(Boolean).join(',');
    return getAddressDetails({ locationId, address: words, mode: streetOnly });
  };

  const takePlace = ({ lat, lng, address: name }: FoundAddress = {}) => {
    if (lat && lng) change(withKnown(latest.current, { lat, long: lng }, name));
  };

  const lookUpPlace = () => lookUps.run('place', askForPlace(), ({ data }) => takePlace(data));

  /** Looks up a picked suggestion, and refuses it if the map doesn't know it. */
  const lookUpPicked = ({ place_id: placeId }: AddressSuggestion) => {
    const request: PromiseLike<{ data?: FoundAddress }> = useLegacyApi ? getPlaceDetails({ placeId }) : askForPlace();
    lookUps.run('place', request, ({ data }) => {
      takePlace(data);
      if (!data || data.lat || useLegacyApi) return;
      change({ ...latest.current, street: '', building: '' });
      dispatch(openMessageOverlay({ title: '', body: t('wrong_address_selected'), type: 'error' }));
      return false;
    });
  };

  /** Looks up a typed number, at the same time as its suggestions. */
  const lookUpTyped = () => {
    const { building } = latest.current;
    // A pin that people have put where there is no street must stay: only these look-ups can tell.
    const pinLookUps = [lookUps.underWay('pin'), lookUps.underWay('opened')];
    const replies = Promise.all([askForPlace(), suggestHouses(), ...pinLookUps]);
    lookUps.run('place', replies, ([{ data }, houses]) => {
      const isSuggested = houses?.some(({ description }) => description === building);
      // For any other number, the map may return a house next to it. Without a town, that could be far away.
      if (isSuggested || (locationId && !placeOf(latest.current))) takePlace(data);
    });
  };

  const open = useEffectEvent(() => {
    checkOpened();
    const isWhole = opened.street && (opened.building || !needsBuilding(params));
    if (isWhole && !placeOf(opened)) lookUpPlace();
  });

  useEffect(() => open(), []);

  const changeWords = (next: Address) => {
    lookUps.forget('place');
    checkOpened();
    change(next);
  };

  return {
    address,
    canEditBuilding: !!(address.street || address.building || addressMapValue),
    suggestions,
    moveMap,

    typeStreet: (street: string) => {
      changeWords(withStreet(latest.current, street));
      // A number that is back with its street may not have been looked up yet.
      if (latest.current.building && !placeOf(latest.current)) lookUpPlace();
      if (street) suggestStreets();
      else endSuggestions();
    },

    typeBuilding: (building: string) => {
      changeWords({ ...latest.current, building });
      if (!building) endSuggestions();
      else if (placeOf(latest.current)?.words) suggestHouses();
      else lookUpTyped();
    },

    pick: (suggestion: AddressSuggestion, field: AddressField) => {
      removePin();
      changeWords({ ...latest.current, [field]: suggestion.description });
      endSuggestions();
      if (field === 'building' || !needsBuilding(params)) lookUpPicked(suggestion);
      else if (latest.current.building) lookUpPlace();
    },

    /** Waits until the place of the address is known. False if the address can't be saved. */
    finish: () => {
      // While people only look at an address, it doesn't matter what is at its point.
      if (latest.current === opened) lookUps.forget('opened');
      return lookUps.wait();
    },
    stopWaiting: lookUps.stopWaiting,
    getChange: () => getChange(opened, latest.current),
  };
}
