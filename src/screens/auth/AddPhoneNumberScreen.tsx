/*
 * Asks for a phone number, has a code sent to it and passes the number on to
 * `ConfirmContactScreen`. `usePhoneCountry` supplies the countries and the check that `useForm`
 * applies to the number, and `send` does the request. Nothing here adds the number to the account
 * by itself.
 */
import { useTranslation } from 'react-i18next';
import { useGetPendingVerificationPhoneQuery, useLazyAddConfirmPhoneNumberQuery } from '@/api/endpoints/contacts';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { Page } from '@/frames/Page';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KInput } from '@/ui/KInput';
import { useAppTheme } from '@/ui/useAppTheme';
import { ContactForm } from './ContactForm';
import { translated } from './translated';
import { useForm } from './useForm';
import { usePhoneCountry } from './usePhoneCountry';

/** Adds a phone number to the account, once its code is confirmed. */
export default function AddPhoneNumberScreen() {
  const { number = '', returnTo } = useRouteParams<'AddPhoneNumberScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  const { countries, countryCode, pickCountry, checkNumber, isMissing, load } = usePhoneCountry();
  const { field, submit, reset } = useForm({ phone: number }, { phone: checkNumber });
  // Only the loading state is used here: the form appears once this first request has settled,
  // whether or not it succeeded.
  const { isLoading } = useGetPendingVerificationPhoneQuery({ fixedInput: number, phoneInput: number });
  const [sendCode] = useLazyAddConfirmPhoneNumberQuery();

  const send = async (phone: string) => {
    const reply = await withLoadingVeil(() => sendCode({ number: phone, prefix: countryCode }), { errorIn: 'body' });
    // Without `verify` in the reply, or without a reply, the person stays on the form. `returnTo`
    // is handed on unchanged.
    if (reply?.verify) {
      openRoute('ConfirmContactScreen', { phone: `${countryCode} ${phone}`, ActionType: 'add', returnTo });
    }
  };

  if (isLoading) {
    return (
      <NavBarModalBaseView showBack={false}>
        <Page type="loading" color="content" />
      </NavBarModalBaseView>
    );
  }

  // While `isMissing` holds, the button calls `load` again and submits nothing.
  return (
    <ContactForm
      description={t('add_phone_description')}
      buttonTitle={t('receive_code')}
      onSubmit={() => (isMissing ? load() : submit(({ phone }) => send(phone)))}
    >
      <KInput
        {...translated(t, field('phone'))}
        type="phone"
        countryOptions={countries}
        onCountrySelect={(country) => {
          pickCountry(country);
          // A number typed for the previous country doesn't carry over to the new one.
          reset({ phone: '' });
        }}
        inputProps={{
          keyboardType: 'number-pad',
          textContentType: 'telephoneNumber',
          accessibilityLabel: t('phone_number'),
        }}
        inputStyle={{ backgroundColor: colors.bgPrimary, borderRadius: 20 }}
      />
    </ContactForm>
  );
}
