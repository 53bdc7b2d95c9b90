import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import type { LocationList } from './LocationList';

export const locationApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    return {
      getLocationList: read<LocationList, object | void>('Location', 'getList', { providesTags: ['AppInit'] }),
      getAutocompletePlaces: read<ServerReply, { input: string; mode: number; locationId?: Id }>(
        'Location',
        'getAutocompletePlaces',
      ),
      getPlaceDetails: read<ServerReply, { placeId: string }>('Location', 'getPlaceDetails'),
      getAddressDetails: read<ServerReply, { locationId: Id; address: string; mode: number }>(
        'Location',
        'getAddressDetails',
      ),
      getHouseSuggestions: read<ServerReply, { locationId: Id; street: string; input: string }>(
        'Location',
        'getHouseSuggestions',
      ),
      getAddressDetailsByCoordinates: read<ServerReply, { latitude: number; longitude: number; mode: number }>(
        'Location',
        'getAddressDetailsByCoordinates',
      ),
    };
  },
});

export const {
  useGetLocationListQuery,
  useLazyGetLocationListQuery,
  useLazyGetAutocompletePlacesQuery,
  useLazyGetPlaceDetailsQuery,
  useLazyGetAddressDetailsQuery,
  useLazyGetHouseSuggestionsQuery,
  useLazyGetAddressDetailsByCoordinatesQuery,
} = locationApi;
