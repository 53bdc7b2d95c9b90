/*
 * Takes a phone number with its country, has a code sent to it and opens `ConfirmContactScreen`
 * for that code. `usePhoneCountry` provides the country code, the check of the number and
 * `whenKnown`, through which `receiveCode` submits the form. The field's send key and the button
 * share that path.
 */
import { useTranslation } from 'react-i18next';
import { useGetPendingVerificationPhoneQuery, useLazyAddConfirmPhoneNumberQuery } from '@/api/endpoints/contacts';
import { codeRefusalOf } from '@/api/refusalOf';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { Page } from '@/frames/Page';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ContactForm } from './ContactForm';
import { PhoneField } from '../PhoneField';
import { useForm } from '../useForm';
import { useNextStep } from '../useNextStep';
import { usePhoneCountry } from '../usePhoneCountry';

/** Adds a phone number to the account, once its code is confirmed. */
export default function AddPhoneNumberScreen() {
  // The screen can be opened without any params; the form then starts empty.
  const { number = '', returnTo } = useRouteParams<'AddPhoneNumberScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openNextStep = useNextStep();
  const country = usePhoneCountry();
  const { countryCode } = country;
  const { field, submit, reset } = useForm({ phone: number }, { phone: country.checkNumber });
  const { isLoading } = useGetPendingVerificationPhoneQuery({ fixedInput: number, phoneInput: number });
  const [sendCode] = useLazyAddConfirmPhoneNumberQuery();

  const receiveCode = () =>
    country.whenKnown(() =>
      submit(async ({ phone }) => {
        const reply = await withLoadingVeil(() => sendCode({ number: phone, prefix: countryCode }), {
          errorOf: codeRefusalOf,
          errorIn: 'body',
        });
        if (reply?.verify) {
          // The space matters: `ConfirmContactScreen` splits the text there to get the prefix back
          // for a resend. `+1` and `5550100` are passed as `+1 5550100`.
          openNextStep('ConfirmContactScreen', { phone: `${countryCode} ${phone}`, ActionType: 'add', returnTo });
        }
      }),
    );

  // `isLoading` is true only during the first load, so a later refetch doesn't replace the form.
  // The return has to stay below the hooks.
  if (isLoading) {
    return (
      <NavBarModalBaseView showBack={false}>
        <Page type="loading" color="content" />
      </NavBarModalBaseView>
    );
  }

  return (
    <ContactForm description={t('add_phone_description')} buttonTitle={t('receive_code')} onSubmit={receiveCode}>
      <PhoneField
        {...field('phone')}
        onSend={receiveCode}
        choice={country}
        onCountryChange={() => reset({ phone: '' })}
        inputProps={{ accessibilityLabel: t('phone_number') }}
        inputStyle={{ backgroundColor: colors.bgPrimary, borderRadius: 20 }}
      />
    </ContactForm>
  );
}
