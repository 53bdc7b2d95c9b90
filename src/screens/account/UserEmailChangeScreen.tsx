/*
 * Asks for the current password and a new e-mail address, requests a code for them, and then opens
 * the screen that confirms the address. `useForm` holds both fields and their checks; the button
 * hands it `send`, which makes the request. The next screen opens only after a successful reply,
 * and gets the address that was sent.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { useLazyChangeEmailSendCodeWithPasswordQuery } from '@/api/endpoints/contacts';
import { layoutAnimate } from '@/common/layoutAnimate';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { logEvent } from '@/platform/analytics';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { isEmail } from '@/screens/auth/formChecks';
import { useForm } from '@/screens/auth/useForm';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KButton } from '@/ui/KButton';
import { KInput } from '@/ui/KInput';
import { KSectionBlock } from '@/ui/KSectionBlock';
import { KText } from '@/ui/KText';
import { RowSeparator } from '@/ui/RowSeparator';
import { useAppTheme } from '@/ui/useAppTheme';

/**
 * Returns a translation key for the message, or undefined if the address passes. Empty text is
 * handled first, so it is reported as missing rather than as badly formed.
 */
const checkEmail = (email: string) => {
  if (!email) return 'required_field';
  return isEmail(email) ? undefined : 'invalid_email_format';
};

/** Gives the account an e-mail address, or another one. */
export default function UserEmailChangeScreen() {
  // The route can be opened without parameters; then the mode is 2. Mode 1 shows the title for
  // changing an address, any other the one for adding it. `Number` lets '1' count as 1.
  const { mode = 2 } = useRouteParams<'UserEmailChangeScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  const [sendCode] = useLazyChangeEmailSendCodeWithPasswordQuery();
  const { field, submit } = useForm(
    { password: '', email: '' },
    { password: (text) => (text ? undefined : 'required_field'), email: checkEmail },
  );
  // The error is taken out of the props that are spread into the input, since both fields' errors
  // are listed together beneath the block.
  const { errorMessage: passwordError, ...password } = field('password');
  const { errorMessage: emailError, ...email } = field('email');
  // Each message names its field, because it isn't shown next to it. Fields without an error give
  // undefined, which `filter` drops.
  const messages = [
    passwordError && `${t('current_password')} - ${t(passwordError)}`,
    emailError && `${t('new_email')} - ${t(emailError)}`,
  ].filter(Boolean);

  const send = async (values: { email: string; password: string }) => {
    const reply = await withLoadingVeil(() => sendCode({ ...values, mode: Number(mode) }));
    // Also covers a missing reply: the form stays open with its text, and nothing is logged.
    if (reply?.success !== 1) return;
    logEvent('change_email_s1', { source: 'email' });
    layoutAnimate();
    // Uses `values.email`, the address that the request was made with, rather than what the field
    // holds by now.
    openRoute('AuthNavigator', {
      screen: 'ConfirmContactScreen',
      params: { ActionType: 'change', email: values.email },
    });
  };

  // Without borders and corners of their own, the two inputs look like one block, divided by the
  // separator.
  const inputStyle = { backgroundColor: colors.bgPrimary, borderWidth: 0, borderRadius: 0, paddingVertical: 24 };

  return (
    <NavBarModalBaseView
      showBack={false}
      headerBackgroundColor={colors.bgSecondary}
      style={{ backgroundColor: colors.bgSecondary }}
    >
      <KKeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <KText type="h-2xl" accessibilityRole="header" style={{ color: colors.text100 }}>
            {t(Number(mode) === 1 ? 'change_email' : 'add_email')}
          </KText>
          <KText type="p-md" style={{ color: colors.text100 }}>
            {t('change_email_no_pwd_info')}
          </KText>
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
              placeholder={t('new_email')}
              inputProps={{ keyboardType: 'email-address', autoCorrect: false, textContentType: 'emailAddress' }}
              inputStyle={inputStyle}
            />
          </KSectionBlock>
          {messages.map((message) => (
            <KText key={message} type="p-sm" accessibilityRole="alert" style={{ color: colors.textError }}>
              {message}
            </KText>
          ))}
        </ScrollView>
        <KButton
          type="primary"
          size="big"
          title={t('continue')}
          onPress={() => {
            // Comes before the checks, so the keyboard is dismissed even if they fail and messages
            // appear beneath the fields.
            Keyboard.dismiss();
            submit(send);
          }}
        />
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingBottom: 20 },
  fields: { marginTop: 16, marginHorizontal: 0 },
  separator: { marginHorizontal: 20 },
});
