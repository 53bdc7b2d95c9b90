import { useState } from 'react';
import { useGetRegisterInfoQuery } from '@/api/endpoints/signIn';
import type { CountryOption } from '@/common/CountryOption';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** What a number must look like as a whole: each 8 of a mask stands for a digit. */
export const generatePhoneNumberRegex = (mask?: string) =>
  mask ? `^${mask.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/8/g, '\\d')}$` : '(?!)';

const checkNumber = (number: string, country?: CountryOption) => {
  if (!number) return 'required_field';
  // Without the countries nothing can be said against a number yet.
  return !country || new RegExp(generatePhoneNumberRegex(country.mask)).test(number)
    ? undefined
    : 'invalid_phone_number';
};

/** The countries that phone numbers can belong to, and the one whose code stands before the number. */
export function usePhoneCountry() {
  const { data, isError, refetch } = useGetRegisterInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const [picked, setPicked] = useState<CountryOption>();
  const countries = data?.countryList ?? [];
  const country = picked ?? countries[0];

  return {
    countries,
    countryCode: country?.countryCode ?? '+374',
    pickCountry: setPicked,
    checkNumber: (number: string) => checkNumber(number, country),
    /** The countries couldn't be loaded, and without them no number can be typed. */
    isMissing: isError && !country,
    /** Where the countries couldn't be loaded, tries once more before a number is sent. */
    isReady: async () => !!country || !!(await withLoadingVeil(refetch)),
  };
}
