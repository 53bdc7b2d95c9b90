/*
 * Takes the confirmation code and deletes the account with it. The route brings the message to
 * show and the password, which is needed again when another code is requested. Typed digits are
 * kept in state that the code field, the resend button and the delete button share. A successful
 * deletion resets the user data in the store, and that reset, not a navigation call, leaves the
 * screen.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { refusalOf } from '@/api/refusalOf';
import { useDeleteDestroyAccountMutation, useLazyResendDeleteAccountConfirmCodeQuery } from '@/api/endpoints/user';
import { layoutAnimate } from '@/common/layoutAnimate';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { logEvent } from '@/platform/analytics';
import { hapticImpact } from '@/platform/haptics';
import { useRouteParams } from '@/routing/useRouteParams';
import { CODE_LENGTH, CodeField } from '@/screens/auth/codes/CodeField';
import { NextCodeButton } from '@/screens/auth/codes/NextCodeButton';
import { useAppDispatch } from '@/store/hooks';
import { resetUserData } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { WarningBox } from './WarningBox';

/** Asks for the code that deletes the account for good. Unlike other codes, it isn't sent as soon as it is complete. */
export default function DeleteAccountVerification() {
  // Both params are required by the route type, but the message may be an empty string, and then
  // no paragraph is drawn.
  const { message, password } = useRouteParams<'DeleteAccountVerification'>();
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  const [askForCode] = useLazyResendDeleteAccountConfirmCodeQuery();
  const [deleteAccount] = useDeleteDestroyAccountMutation();
  const [code, setCode] = useState('');

  // Runs from the delete button alone; completing the code doesn't trigger it, so a last step
  // stays between the code and the deletion.
  const confirm = async () => {
    const reply = await withLoadingVeil(() => deleteAccount({ params: { code } }), {
      errorOf: (answer) => {
        // Besides choosing the error, this callback empties the field when the server refuses, so
        // the next try starts from a blank code. The refusal is then returned, so that it can
        // still be reported.
        const refusal = refusalOf(answer, 'success');
        if (refusal) setCode('');
        return refusal;
      },
    });
    // After a failure the session and the screen stay as they are, and the person can try again.
    if (!reply) return;
    layoutAnimate();
    // The event and the vibration come before the reset, while the session and this screen still
    // exist.
    logEvent('delete_acc_s2');
    hapticImpact('heavy');
    // This ends the session, which also closes this screen.
    dispatch(resetUserData());
  };

  // The delete button stays disabled until the code has CODE_LENGTH characters; with a length of
  // 6, five digits aren't enough. Once a new code has been sent, the field is emptied, so no
  // digits typed for the earlier code remain. Taps are handled while the keyboard is open, so a
  // press in the scroll view needn't close it first.
  return (
    <NavBarModalBaseView showClose={false}>
      <KKeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <KText type="h-2xl" accessibilityRole="header" style={styles.title}>
            {t('deactivate_account')}
          </KText>
          {!!message && (
            <KText type="p-md" style={styles.text}>
              {message}
            </KText>
          )}
          <CodeField value={code} onChange={setCode} />
          <WarningBox>
            <KText type="p-sm" style={styles.warning}>
              {t('deactivate_note')}
            </KText>
          </WarningBox>
        </ScrollView>
        <View style={styles.buttons}>
          <NextCodeButton code={code} resend={() => askForCode({ password })} onSent={() => setCode('')} />
          <KButton type="solid" title={t('delete_account')} isDisabled={code.length < CODE_LENGTH} onPress={confirm} />
        </View>
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 16, paddingBottom: 20 },
    title: { color: colors.text100 },
    text: { color: colors.text200 },
    warning: { lineHeight: 24, color: colors.textError },
    buttons: { gap: 10 },
  });
