/*
 * Looks up places: the list of locations, suggestions for an address that is being typed, and the
 * details of an address. The `place_id` of a suggestion fits `getPlaceDetails`, which gives
 * coordinates; `getAddressDetailsByCoordinates` goes the other way, from a point to an address.
 * All endpoints are reads, so none of them invalidates a cached reply.
 */
import { api } from '@/api/api';
import { rows } from '@/api/endpointKinds';
import type { Id } from '@/api/replies';
import { type LocationList, locationListShape } from './LocationList';

/** A street, a house number or a whole address that fits what was typed. */
export type AddressSuggestion = { place_id: string; description: string };

/** Without `lat` the server doesn't know the address. */
export type FoundAddress = { lat?: number; lng?: number; address?: string };

/** The address at a point of the map. */
export type AddressAtPoint = { address?: string; street?: string; building?: string };

/**
 * The three reads of address details accept an empty reply, and the fields of their types are
 * optional, so check `lat` or `address` before using it. Suggestions come as a list.
 */
const locationApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    return {
      getLocationList: read<LocationList, object | void>('Location', 'getList', {
        shape: locationListShape,
        providesTags: ['AppInit'],
      }),
      getAutocompletePlaces: read<AddressSuggestion[], { input: string; mode: number; locationId?: Id }>(
        'Location',
        'getAutocompletePlaces',
        { shape: [{}] },
      ),
      getPlaceDetails: read<FoundAddress, { placeId: string }>('Location', 'getPlaceDetails', { accepts: ['empty'] }),
      getAddressDetails: read<FoundAddress, { locationId?: Id; address: string; mode: number }>(
        'Location',
        'getAddressDetails',
        { accepts: ['empty'] },
      ),
      getHouseSuggestions: read<AddressSuggestion[], { locationId?: Id; street: string; input: string }>(
        'Location',
        'getHouseSuggestions',
        { shape: [{}] },
      ),
      getAddressDetailsByCoordinates: read<AddressAtPoint, { latitude: number; longitude: number; mode: number }>(
        'Location',
        'getAddressDetailsByCoordinates',
        { accepts: ['empty'] },
      ),
    };
  },
});

/**
 * The location list has both kinds of hook, one that loads on mount and one that waits. The
 * address lookups have the lazy kind alone.
 */
export const {
  useGetLocationListQuery,
  useLazyGetLocationListQuery,
  useLazyGetAutocompletePlacesQuery,
  useLazyGetPlaceDetailsQuery,
  useLazyGetAddressDetailsQuery,
  useLazyGetHouseSuggestionsQuery,
  useLazyGetAddressDetailsByCoordinatesQuery,
} = locationApi;
