import { KInput, type KInputProps } from '@/ui/fields/KInput';
import type { CountryChoice } from './usePhoneCountry';

type PhoneFieldProps = Omit<KInputProps, 'type' | 'countryOptions' | 'defaultCountry' | 'onCountrySelect'> & {
  choice: CountryChoice;
  /** Has to empty the form: a number typed for one country doesn't fit another. */
  onCountryChange: () => void;
};

/** A phone number behind its country's code. */
export function PhoneField({ choice, onCountryChange, inputProps, ...field }: PhoneFieldProps) {
  return (
    <KInput
      {...field}
      type="phone"
      countryOptions={choice.countries}
      defaultCountry={choice.country}
      onCountrySelect={(country) => {
        choice.pickCountry(country);
        onCountryChange();
      }}
      inputProps={{
        keyboardType: 'number-pad',
        textContentType: 'telephoneNumber',
        autoComplete: 'tel-national',
        ...inputProps,
      }}
    />
  );
}
