/*
 * Signs in with a login and a password, then with a second factor if `useLogin` holds a challenge.
 * `useForm` keeps both texts and their checks, and the button passes them to `enterPassword`.
 * While `challenge` is set, the second-factor form replaces the password form and sends its input
 * to `enterCode`.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { KButton } from '@/ui/KButton';
import { KInput } from '@/ui/KInput';
import { KText } from '@/ui/KText';
import { loginBottomSheetRef } from '@/ui/sheetRefs';
import { useAppTheme } from '@/ui/useAppTheme';
import { checkLogin, checkPassword } from './formChecks';
import { ForgotButton } from './ForgotButton';
import { SecondFactorForm } from './SecondFactorForm';
import { translated } from './translated';
import { useForm } from './useForm';
import { useLogin } from './useLogin';

const LONGEST_PASSWORD = 64;

export default function LoginScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { challenge, startOver, enterPassword, enterCode } = useLogin();
  // The password check is wrapped in a function so that it gets the length limit as well as the
  // text.
  const { field, submit, isDirty } = useForm(
    { login: '', password: '' },
    { login: checkLogin, password: (text) => checkPassword(text, LONGEST_PASSWORD) },
  );

  // Closes the login sheet when this screen gets the focus. Without a mounted sheet the ref is
  // empty, and `?.` makes this do nothing.
  useWhenFocused(() => loginBottomSheetRef.current?.close());

  // Has to stay below the hook calls: React needs the same hooks in the same order on each render,
  // with or without a challenge. The screen itself stays mounted, so the state of its hooks
  // outlives the second step.
  if (challenge) {
    return (
      <NavBarModalBaseView>
        <SecondFactorForm info={challenge.info} onSubmit={enterCode} onStartOver={startOver} />
      </NavBarModalBaseView>
    );
  }

  return (
    <NavBarModalBaseView>
      <KKeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
          <KText type="h-2xl" accessibilityRole="header" style={{ color: colors.text100 }}>
            {t('login')}
          </KText>
          <KInput
            {...translated(t, field('login'))}
            label={t('phone_or_email_input')}
            inputProps={{
              autoCorrect: false,
              textContentType: 'username',
              autoComplete: 'username',
              inputMode: 'email',
            }}
          />
          <KInput
            {...translated(t, field('password'))}
            type="password"
            label={t('password')}
            inputProps={{ textContentType: 'password', autoComplete: 'current-password' }}
          />
          <ForgotButton />
        </ScrollView>
        <KButton
          type="primary"
          size="big"
          title={t('login')}
          isDisabled={!isDirty}
          onPress={() => submit(({ login, password }) => enterPassword(login, password))}
        />
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({ form: { gap: 20, paddingBottom: 20 } });
