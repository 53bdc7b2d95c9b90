import { type RefObject, useEffect, useRef, useState } from 'react';
import {
  type AddressSuggestion,
  useLazyGetAutocompletePlacesQuery,
  useLazyGetHouseSuggestionsQuery,
} from '@/api/endpoints/location';
import { MapMode } from '@/common/enums';
import type { AddressSelectorParams } from './AddressSelectorParams';
import { type AddressField, isContinued, type Words } from './addressRules';

const TYPING_PAUSE = 300;

/** Streets and house numbers that fit what people have typed so far. */
export function useAddressSuggestions(params: AddressSelectorParams, latest: RefObject<Words>) {
  const { useLegacyApi, locationId, streetOnly = MapMode.All, addressMapValue = '' } = params;
  const [getPlaces] = useLazyGetAutocompletePlacesQuery();
  const [getHouses] = useLazyGetHouseSuggestionsQuery();
  const [suggestions, setSuggestions] = useState<{ [field in AddressField]?: AddressSuggestion[] }>({});
  /** The words whose suggestions have arrived last. */
  const answered = useRef<Words>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(pause.current), []);

  /** Shows the reply unless people have changed what they had typed, or suggestions for more of it are there. */
  const show = (field: AddressField, typed: Words, data?: AddressSuggestion[]) => {
    const isFitting = (words?: Words): words is Words => !!words && isContinued(words, latest.current, field);
    const hasBetter = isFitting(answered.current) && answered.current[field].length > typed[field].length;
    if (!isFitting(typed) || hasBetter) return;
    answered.current = data && typed;
    setSuggestions({ [field]: data });
  };

  return {
    suggestions,

    /** Asks for streets once people pause. */
    suggestStreets: () => {
      const typed = latest.current;
      const within = useLegacyApi ? { mode: MapMode.All } : { mode: streetOnly, locationId };
      clearTimeout(pause.current);
      pause.current = setTimeout(async () => {
        const { data } = await getPlaces({ input: typed.street, ...within });
        show('street', typed, data);
      }, TYPING_PAUSE);
    },

    suggestHouses: async () => {
      const typed = latest.current;
      const street = typed.street || addressMapValue;
      const { data } = await getHouses({ locationId, street, input: typed.building });
      show('building', typed, data);
      return data;
    },

    /** Removes the suggestions, and ignores those that are still on their way. */
    endSuggestions: () => {
      clearTimeout(pause.current);
      answered.current = latest.current;
      setSuggestions({});
    },
  };
}
