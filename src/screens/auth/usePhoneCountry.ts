import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useGetRegisterInfoQuery } from '@/api/endpoints/signIn';
import type { CountryOption } from '@/common/CountryOption';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** A pattern for the whole number: each 8 of the mask stands for a digit. Without a mask nothing matches. */
const generatePhoneNumberRegex = (mask?: string) =>
  mask ? `^${mask.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/8/g, '\\d')}$` : '(?!)';

const checkNumber = (number: string, country?: CountryOption) => {
  if (!number) return 'required_field';
  // After +374 no number begins with 0: people typed a national one, whose last digit was cut off.
  if (country?.countryCode === '+374' && number.startsWith('0')) return 'invalid_phone_number';
  return new RegExp(generatePhoneNumberRegex(country?.mask)).test(number) ? undefined : 'invalid_phone_number';
};

type CountryQuery<Reply> = {
  data?: Reply;
  isFetching: boolean;
  refetch: () => PromiseLike<{ data?: Reply; error?: unknown }>;
};

/** The country whose code is shown before the number, chosen from those that the form offers. */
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
    /** The countries couldn't be loaded; they have to be requested again. */
    isMissing: !country && !isFetching,
    /** Runs an action that needs the number. Without countries to check it by, loads these instead. */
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
