/*
 * Asks for the current password in a bottom sheet and, once the server accepts it, opens the
 * screen for the confirmation code. The sheet is opened through a shared ref, and the opener
 * passes the message that the next screen will show. A request can end in three ways: a general
 * failure stops here, a reply with an error message marks the field, and success closes the sheet
 * and moves on. The password lives in local state until it is handed to the next route.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { errorMessageOf, refusalOf } from '@/api/refusalOf';
import { useSendDeleteAccountConfirmCodeMutation } from '@/api/endpoints/user';
import { layoutAnimate } from '@/common/layoutAnimate';
import { logEvent } from '@/platform/analytics';
import { ForgotButton } from '@/screens/auth/signIn/ForgotButton';
import { useNextStep } from '@/screens/auth/useNextStep';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KButton } from '@/ui/buttons/KButton';
import { SheetTextInput } from '@/ui/fields/SheetTextInput';
import { wrongField } from '@/ui/fields/wrongField';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { deleteAccountConfirmBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';

/** Asks for the password before the code that deletes the account is sent. */
export function DeleteAccountConfirmBottomSheet() {
  const { t } = useTranslation();
  const { colors, dark } = useAppTheme();
  const styles = useStyles(makeStyles);
  const openNextStep = useNextStep();
  const [sendCode] = useSendDeleteAccountConfirmCodeMutation();
  const [password, setPassword] = useState('');
  // Holds just until the text changes, so the error never stands beside a password that hasn't
  // been tried.
  const [isWrong, setIsWrong] = useState(false);

  // Text and error are reset together. The same function serves typing and opening, where it is
  // called with an empty string.
  const change = (text: string) => {
    setPassword(text);
    setIsWrong(false);
  };
  // The sheet component stays mounted between openings, so without this reset a reopened sheet
  // would still hold the last password and its error.
  const { sheetRef, args, close } = useFilledSheet(deleteAccountConfirmBottomSheetRef, { onOpen: () => change('') });

  // Sends the password as it was when the button was pressed; the closure keeps that value for the
  // next screen too, even if the field is edited during the request.
  const confirm = async () => {
    Keyboard.dismiss();
    const reply = await withLoadingVeil(() => sendCode({ params: { password } }), {
      // A wrong password is reported below the field, not in an error box.
      errorOf: (answer) => (errorMessageOf(answer) ? undefined : refusalOf(answer, 'success')),
    });
    // This check must come before the one for an error message: no reply means that the request
    // failed in another way, and that says nothing about the password.
    if (!reply) return;
    layoutAnimate();
    // A wrong password arrives here as an ordinary reply, since errorOf returned undefined for it.
    // The layout animation is requested just before, so that it can cover the error line that this
    // state change adds.
    if (errorMessageOf(reply)) return setIsWrong(true);
    // Logged before the check below, so an accepted password counts even if the sheet was closed
    // in the meantime.
    logEvent('delete_acc_s1');
    // People who have closed the sheet meanwhile don't want to go on.
    if (!sheetRef.current?.isOpen()) return;
    // Closing has to follow the isOpen check, which would otherwise look at a sheet that is
    // already being closed.
    close();
    // Without a message from the opener an empty string is passed, and the next screen then leaves
    // its paragraph out.
    openNextStep('DeleteAccountVerification', { message: args?.successMessage ?? '', password });
  };

  // The button is enabled, and takes the danger look, as soon as the password isn't empty; spaces
  // count as characters. When isWrong is false, spreading it adds no props, so the field keeps its
  // normal look. The error is given twice: to the field itself and as a text below it.
  return (
    <KBottomSheet
      ref={sheetRef}
      name="deleteAccountConfirmBottomSheet"
      enablePanDownToClose
      backgroundStyle={{ backgroundColor: colors.bgSecondary }}
    >
      <KBottomSheetScrollView keyboardDismissMode="interactive" contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <KText type="h-xl" accessibilityRole="header" style={{ color: colors.text100 }}>
            {t('enter_your_password')}
          </KText>
          <KText type="p-md" style={{ color: colors.text200 }}>
            {t('deactivate_note_bottom_sheet')}
          </KText>
        </View>
        <View style={styles.field}>
          <SheetTextInput
            secureTextEntry
            accessibilityLabel={t('current_password')}
            value={password}
            onChangeText={change}
            placeholder={t('current_password')}
            placeholderTextColor={colors.textDisabled}
            keyboardAppearance={dark ? 'dark' : 'light'}
            autoCapitalize="none"
            autoComplete="current-password"
            textContentType="password"
            {...(isWrong && wrongField(t('password_is_incorrect')))}
            style={styles.input}
          />
          {isWrong && (
            <SpokenText type="p-xs" style={{ color: colors.textError }}>
              {t('password_is_incorrect')}
            </SpokenText>
          )}
        </View>
        <ForgotButton onPress={close} />
        <KButton
          type={password ? 'danger' : 'tertiary'}
          title={t('continue')}
          isDisabled={!password}
          style={styles.button}
          onPress={confirm}
        />
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 16, paddingHorizontal: 20, paddingTop: 12, paddingBottom: Platform.OS === 'ios' ? 37 : 20 },
    texts: { gap: 12 },
    field: { gap: 8 },
    input: {
      padding: 20,
      borderRadius: 20,
      backgroundColor: colors.bgPrimary,
      color: colors.text100,
      fontFamily: 'Kelvo-Regular',
      fontSize: 16,
      fontWeight: '500',
      letterSpacing: -0.32,
    },
    button: { marginTop: 4 },
  });
