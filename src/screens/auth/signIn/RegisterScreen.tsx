/*
 * Asks for a phone number or an email address, has a code sent there and passes the reply's `hash`
 * on to `PhoneVerification`. One form field, `login`, serves both ways; `regType` decides on its
 * check, its input and the shape of what is sent. The country is kept outside the form, in
 * `usePhoneCountry`, so switching the way resets both.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useLazyRegisterSendCodeQuery } from '@/api/endpoints/signIn';
import { codeRefusalOf } from '@/api/refusalOf';
import { layoutAnimate } from '@/common/layoutAnimate';
import { logEvent } from '@/platform/analytics';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KInput } from '@/ui/fields/KInput';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { countrySelectionBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AuthForm } from '../AuthForm';
import { checkEmail } from '../formChecks';
import { PhoneField } from '../PhoneField';
import { useForm } from '../useForm';
import { useNextStep } from '../useNextStep';
import { usePhoneCountry } from '../usePhoneCountry';

/** The server's numbers for the two ways to register. */
const PHONE = 0;
/**
 * Both numbers are also the positions of the segments, so the options below must keep the order
 * phone, email.
 */
const EMAIL = 1;

/** The first step of a new account: asks where to send the code. */
export default function RegisterScreen() {
  const { from } = useRouteParams<'RegisterScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openNextStep = useNextStep();
  const [sendCode] = useLazyRegisterSendCodeQuery();
  const [regType, setRegType] = useState<typeof PHONE | typeof EMAIL>(PHONE);
  const country = usePhoneCountry();
  const isPhone = regType === PHONE;
  // The check is picked in each render, so it follows the chosen way.
  const { field, submit, reset, isDirty } = useForm(
    { login: '' },
    { login: isPhone ? country.checkNumber : checkEmail },
  );

  const chooseType = (type: number) => {
    // Pressing the segment that is already chosen must not wipe what was typed.
    if (type === regType) return;
    setRegType(type === PHONE ? PHONE : EMAIL);
    country.pickCountry(undefined);
    reset({ login: '' });
  };

  const sendTyped = () =>
    submit(async ({ login: typed }) => {
      // If `countryCode` is `+374` and `91123456` was typed, the login is `+374 91123456`. An
      // email stays as typed.
      const login = isPhone ? `${country.countryCode} ${typed}` : typed;
      const reply = await withLoadingVeil(
        () => sendCode({ regType, login, signup_method: isPhone ? 'phone' : 'email', screen_name: from }),
        { errorOf: codeRefusalOf },
      );
      if (typeof reply?.hash !== 'string') return;
      // One of the two is `false`, which tells the next screen where the code went.
      openNextStep('PhoneVerification', { hash: reply.hash, phone: isPhone && login, email: !isPhone && login });
      layoutAnimate();
      // The event carries the number without the country code, and for an email no login.
      logEvent('register_step_1', isPhone ? { login: typed } : {});
    });
  // `sendTyped` puts the country code in front of the number, so a phone number goes through
  // `whenKnown` first; an email needs no country.
  const send = isPhone ? () => country.whenKnown(sendTyped) : sendTyped;

  // While the country is missing, the button works even on an untouched form, so that a press
  // still reaches `whenKnown`.
  return (
    <AuthForm
      title={t('register')}
      buttonTitle={t('continue')}
      isDisabled={!isDirty && !(isPhone && country.isMissing)}
      onSubmit={send}
    >
      <SegmentedControl
        options={[{ title: t('phone') }, { title: t('email') }]}
        selectedIndex={regType}
        onOptionPress={chooseType}
        backgroundColor={colors.bgSecondary}
        optionTextColor={colors.text300}
        selectedBackgroundColor={colors.bgPrimary}
        selectedTextColor={colors.text100}
        containerHeight={48}
        indicatorPadding={10}
        containerBorderRadius={12}
        indicatorBorderRadius={10}
      />
      {isPhone ? (
        <PhoneField
          key="phone"
          {...field('login')}
          onSend={send}
          label={t('phone_number')}
          choice={country}
          onCountryChange={() => reset({ login: '' })}
          onFocus={() => setTimeout(() => countrySelectionBottomSheetRef.current?.dismiss(), 100)}
        />
      ) : (
        <KInput
          key="email"
          {...field('login')}
          onSend={send}
          label={t('email')}
          inputProps={{ keyboardType: 'email-address', textContentType: 'emailAddress', autoComplete: 'email' }}
        />
      )}
    </AuthForm>
  );
}
