import { type RefObject, useRef, useState } from 'react';
import { useLazyGetAddressDetailsByCoordinatesQuery } from '@/api/endpoints/location';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { MapMode } from '@/common/enums';
import type { MapHandle } from '@/platform/mapProps';
import { withoutVeil } from '@/store/withLoadingVeil';
import type { AddressPoint, AddressSelectorParams } from './AddressSelectorParams';
import { type Address, hasPoint, isEmpty, openAddress, placeOf, withoutPin, withPin } from './addressRules';
import { getMarkerRegion, getStreetRegion, readPoint } from '../maps/mapRegions';
import { useLookUps } from './useLookUps';

/** In degrees: on a wider map, which shows far more than a town, the pin can't point at a house. */
const WIDEST_TOWN = 0.5;

/** An address, and a map with a pin in its middle. If one of them is changed, the other follows. */
export function useAddressOnMap(params: AddressSelectorParams, map: RefObject<MapHandle | null>) {
  const { useLegacyApi, geo, streetOnly = MapMode.All } = params;
  const [getAddressAt] = useLazyGetAddressDetailsByCoordinatesQuery();
  const [opened] = useState(() => openAddress(params));
  const [address, setAddress] = useState(opened);
  /** The newest address, also for replies that come between two redraws. */
  const latest = useRef(opened);
  /** `place`: where the address is. `pin`: what is at the pin. `opened`: what is where the screen opened. */
  const lookUps = useLookUps<'place' | 'pin' | 'opened'>();
  /**
   * The point that the screen opened with, until the map has said whether a street is there. Unset with the old API,
   * where people can't have moved the pin.
   */
  const unchecked = useRef(useLegacyApi ? undefined : placeOf(opened)?.point);
  /** True if people have moved a map that shows too much, until they zoom in. */
  const isTooWide = useRef(false);

  const setLatest = (next: Address) => {
    latest.current = next;
    setAddress(next);
  };

  /** Changes the address, and moves the map to its place. */
  const change = (next: Address) => {
    const before = placeOf(latest.current)?.point;
    const point = placeOf(next)?.point;
    setLatest(next);
    if (!point || point === before) return;
    isTooWide.current = false;
    map.current?.animateToRegion(getMarkerRegion({ latitude: point.lat, longitude: point.long }), 100);
  };

  const askAt = ({ lat, long }: AddressPoint) => getAddressAt({ ...readPoint(lat, long), mode: streetOnly });

  return {
    opened,
    address,
    latest,
    lookUps,
    change,

    /** Looks up whether the screen opened at a street, which then fills in an empty address. */
    checkOpened: () => {
      const point = unchecked.current;
      if (!point || lookUps.underWay('opened') || lookUps.underWay('pin')) return;
      const before = latest.current;
      lookUps.run('opened', askAt(point), ({ data }) => {
        if (!data) return;
        unchecked.current = undefined;
        setLatest(withPin(latest.current, point, data, !isEmpty(before) || latest.current !== before));
      });
    },

    /** Forgets where people have put the pin. */
    removePin: () => {
      unchecked.current = undefined;
      isTooWide.current = false;
      lookUps.forget('pin', 'opened');
      setLatest(withoutPin(latest.current));
    },

    /** Call it when the map shows another region. `isMoved` is false if people have only zoomed. */
    moveMap: (region: MapPoint & Partial<MapRegion>, isMoved: boolean) => {
      if (!isMoved && !isTooWide.current) return;
      isTooWide.current = (region.longitudeDelta ?? 0) > WIDEST_TOWN;
      if (isTooWide.current) return;

      const point = { lat: region.latitude, long: region.longitude };
      const before = latest.current;
      lookUps.forget('place', 'opened');
      lookUps.run('pin', askAt(point), (reply) => {
        if (reply.data) {
          unchecked.current = undefined;
          const isTyped = latest.current !== before;
          const next = withPin(latest.current, point, reply.data, isTyped);
          // The map is already there, unless people have typed another address since.
          return isTyped ? change(next) : setLatest(next);
        }
        // Shows the error.
        withoutVeil(async () => reply);
        const back = placeOf(latest.current)?.point ?? geo;
        if (hasPoint(back))
          map.current?.animateToRegion({ ...getStreetRegion(region), ...region, ...readPoint(back.lat, back.long) });
        return false;
      });
    },
  };
}
