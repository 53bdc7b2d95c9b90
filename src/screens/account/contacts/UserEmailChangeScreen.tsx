/*
 * Asks for the current password and a new e-mail address, requests a confirmation code with them
 * and moves on to the screen that confirms the address. The button and the e-mail field's `onSend`
 * both go through `sendTyped`, which hands `send` to the form's `submit`. The two inputs share one
 * card, so their errors are taken out of the fields and listed below it.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useLazyChangeEmailSendCodeWithPasswordQuery } from '@/api/endpoints/contacts';
import { refusalOf } from '@/api/refusalOf';
import { layoutAnimate } from '@/common/layoutAnimate';
import { logEvent } from '@/platform/analytics';
import { useRouteParams } from '@/routing/useRouteParams';
import { ContactForm } from '@/screens/auth/contacts/ContactForm';
import { isEmail } from '@/screens/auth/formChecks';
import { ForgotButton } from '@/screens/auth/signIn/ForgotButton';
import { useForm } from '@/screens/auth/useForm';
import { useNextStep } from '@/screens/auth/useNextStep';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KInput } from '@/ui/fields/KInput';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { SpokenText } from '@/ui/text/SpokenText';
import { RowSeparator } from '@/ui/rows/RowSeparator';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Returns the key of a message, or undefined if the address will do. Emptiness is tested first, so
 * that an empty field is reported as required and not as badly formatted.
 */
const checkEmail = (email: string) => {
  if (!email) return 'required_field';
  return isEmail(email) ? undefined : 'invalid_email_format';
};

type Fields = { password: string; email: string };

/** Adds or changes the account's e-mail address. */
export default function UserEmailChangeScreen() {
  // Without a parameter, the screen adds an address instead of changing one. Further down the mode
  // goes through `Number`, so '1' works as well as 1.
  const { mode = 2 } = useRouteParams<'UserEmailChangeScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openNextStep = useNextStep();
  const [sendCode] = useLazyChangeEmailSendCodeWithPasswordQuery();
  const { field, submit } = useForm(
    { password: '', email: '' },
    { password: (text) => (text ? undefined : 'required_field'), email: checkEmail },
  );
  // The error is split off first, so that spreading the rest into the input doesn't pass it along.
  const { errorMessage: passwordError, ...password } = field('password');
  const { errorMessage: emailError, ...email } = field('email');
  // Each message starts with the name of its field, because it stands below the card and not
  // beside its input. Fields without an error give undefined, which the filter removes.
  const messages = [
    passwordError && `${t('current_password')} - ${passwordError}`,
    emailError && `${t('new_email')} - ${emailError}`,
  ].filter(Boolean);

  // Trims only the e-mail address: the password may have been set with spaces around it.
  const send = async ({ email: address }: Fields, { password: asTyped }: Fields) => {
    const reply = await withLoadingVeil(() => sendCode({ email: address, password: asTyped, mode: Number(mode) }), {
      errorOf: (answer) => refusalOf(answer, 'success'),
    });
    // Without a reply, the screen stays as it is and no event is logged, so the typed values can
    // be corrected and sent again.
    if (!reply) return;
    logEvent('change_email_s1', { source: 'email' });
    layoutAnimate();
    openNextStep('AuthNavigator', {
      screen: 'ConfirmContactScreen',
      params: { ActionType: 'change', email: address },
    });
  };

  const sendTyped = () => {
    // The messages appear below the card, where an open keyboard could cover them.
    Keyboard.dismiss();
    submit(send);
  };

  // Without borders and rounded corners of their own, the two inputs look like one card with a
  // line across it.
  const inputStyle = { backgroundColor: colors.bgPrimary, borderWidth: 0, borderRadius: 0, paddingVertical: 24 };

  return (
    <ContactForm
      title={t(Number(mode) === 1 ? 'change_email' : 'add_email')}
      description={t('change_email_no_pwd_info')}
      buttonTitle={t('continue')}
      onSubmit={sendTyped}
    >
      <KSectionBlock noPadding noBorder style={styles.fields}>
        <KInput
          {...password}
          type="password"
          placeholder={t('current_password')}
          inputProps={{ textContentType: 'password', autoComplete: 'current-password' }}
          inputStyle={inputStyle}
        />
        <RowSeparator style={styles.separator} />
        <KInput
          {...email}
          onSend={sendTyped}
          placeholder={t('new_email')}
          inputProps={{ keyboardType: 'email-address', autoCorrect: false, textContentType: 'emailAddress' }}
          inputStyle={inputStyle}
        />
      </KSectionBlock>
      <View style={styles.messages}>
        {messages.map((message) => (
          <SpokenText key={message} type="p-sm" style={{ color: colors.textError }}>
            {message}
          </SpokenText>
        ))}
        <ForgotButton />
      </View>
    </ContactForm>
  );
}

const styles = StyleSheet.create({
  fields: { marginHorizontal: 0 },
  separator: { marginHorizontal: 20 },
  messages: { gap: 8 },
});
