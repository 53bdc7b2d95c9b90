import { useState } from 'react';
import { useGetRegisterInfoQuery } from '@/api/endpoints/signIn';
import type { CountryOption } from '@/common/CountryOption';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** What a number must look like as a whole: each 8 of a mask stands for a digit. */
const generatePhoneNumberRegex = (mask?: string) =>
  mask ? `^${mask.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/8/g, '\\d')}$` : '(?!)';

const checkNumber = (number: string, country?: CountryOption) => {
  if (!number) return 'required_field';
  // Without the countries nothing can be said against a number yet.
  return !country || new RegExp(generatePhoneNumberRegex(country.mask)).test(number)
    ? undefined
    : 'invalid_phone_number';
};

type CountryList = {
  countries?: CountryOption[];
  isError: boolean;
  refetch: () => PromiseLike<{ data?: unknown; error?: unknown }>;
};

/** Out of the countries that a form offers, the one whose code stands before the number. */
export function useCountryChoice({ countries = [], isError, refetch }: CountryList) {
  const [picked, setPicked] = useState<CountryOption>();
  const country = picked ?? countries[0];

  return {
    countries,
    country,
    countryCode: country?.countryCode ?? '+374',
    pickCountry: setPicked,
    checkNumber: (number: string) => checkNumber(number, country),
    /** The countries couldn't be loaded, and without them no number can be typed. */
    isMissing: isError && !country,
    /** Asks for the countries again. */
    load: () => withLoadingVeil(refetch),
  };
}

export type CountryChoice = ReturnType<typeof useCountryChoice>;

/** The countries that the phone number of an account can belong to. */
export function usePhoneCountry() {
  const { data, ...list } = useGetRegisterInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  return useCountryChoice({ ...list, countries: data?.countryList });
}
