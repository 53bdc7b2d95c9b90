import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useGetRegisterInfoQuery } from '@/api/endpoints/signIn';
import type { CountryOption } from '@/common/CountryOption';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** What a number must look like as a whole: each 8 of a mask stands for a digit. */
const generatePhoneNumberRegex = (mask?: string) =>
  mask ? `^${mask.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/8/g, '\\d')}$` : '(?!)';

const checkNumber = (number: string, country?: CountryOption) => {
  if (!number) return 'required_field';
  // Behind Armenia's code no number begins with 0: it was written as one dials there, and lacks its last digit.
  if (country?.countryCode === '+374' && number.startsWith('0')) return 'invalid_phone_number';
  return new RegExp(generatePhoneNumberRegex(country?.mask)).test(number) ? undefined : 'invalid_phone_number';
};

type CountryQuery<Reply> = {
  data?: Reply;
  isFetching: boolean;
  refetch: () => PromiseLike<{ data?: Reply; error?: unknown }>;
};

/** Out of the countries that a form offers, the one whose code stands before the number. */
export function useCountryChoice<Reply>(
  { data, isFetching, refetch }: CountryQuery<Reply>,
  countriesIn: (reply: Reply) => CountryOption[] | undefined,
) {
  const { t } = useTranslation();
  const [picked, setPicked] = useState<CountryOption>();
  const countries = (data && countriesIn(data)) ?? [];
  const country = picked ?? countries[0];

  return {
    countries,
    country,
    countryCode: country?.countryCode ?? '+374',
    pickCountry: setPicked,
    checkNumber: (number: string) => checkNumber(number, country),
    /** No countries came, so that there is nothing but to ask for them again. */
    isMissing: !country && !isFetching,
    /** Runs what takes a number; while there is no country to judge it by, the countries are asked for instead. */
    whenKnown: (action: () => void) =>
      country
        ? action()
        : void withLoadingVeil(refetch, {
            errorOf: (reply) => (countriesIn(reply)?.[0] ? undefined : t('server_error')),
          }),
  };
}

export type CountryChoice = ReturnType<typeof useCountryChoice>;

/** The countries that the phone number of an account can belong to. */
export const usePhoneCountry = () =>
  useCountryChoice(
    useGetRegisterInfoQuery(undefined, { refetchOnMountOrArgChange: true }),
    ({ countryList }) => countryList,
  );
