/*
 * Holds the typed digits and whether the last code was refused, and leaves the requests to its
 * caller: `ConfirmContactScreen` and `PhoneVerification` pass their own `check` and `resend`.
 * There is no submit button, as `change` sends the code once it is full. A refusal or a newly sent
 * code empties the field.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { CODE_LENGTH, CodeField } from './CodeField';
import { NextCodeButton, type NextCodeButtonProps } from './NextCodeButton';

type CodeStepProps = {
  /** Where the code went: either `phone` or `email` is set. */
  phone?: string | false;
  /**
   * Named in the prompt only if `phone` is empty or false.
   */
  email?: string | false;
  /** Sends a full code; resolves to false when the server refuses it. */
  check: (code: string) => Promise<boolean | undefined>;
  resend: NextCodeButtonProps['resend'];
  onSent?: NextCodeButtonProps['onSent'];
  showClose?: boolean;
};

/** Takes the six-digit code sent to a phone or an e-mail address, and checks it as soon as it is complete. */
export function CodeStep({ phone, email, check, resend, onSent, showClose }: CodeStepProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const [code, setCode] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  const change = async (next: string) => {
    setIsWrong(false);
    setCode(next);
    // An unfinished code isn't sent, nor is a full one that equals the code already shown, so the
    // same six digits reported twice don't cause a second request.
    if (next.length < CODE_LENGTH || next === code) return;
    // Only `false` is a refusal. After `undefined`, as when no reply came, the digits stay and no
    // error shows; deleting a digit and typing it again sends the code once more.
    if ((await check(next)) !== false) return;
    setIsWrong(true);
    // Emptying the field also brings back `NextCodeButton`, which is hidden while the code is
    // full.
    setCode('');
  };

  return (
    <NavBarModalBaseView showClose={showClose}>
      <KKeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <KText type="h-2xl" accessibilityRole="header" style={{ color: colors.text100 }}>
            {t('verification_code')}
          </KText>
          <KText type="p-md" style={{ color: colors.text200 }}>
            {phone ? t('phone_code_verify_prompt', { phone }) : t('email_code_verify_prompt', { email })}
          </KText>
          <View style={styles.code}>
            <CodeField value={code} onChange={change} isWrong={isWrong} onFocus={() => setIsWrong(false)} />
            {isWrong && (
              <SpokenText type="p-xs" style={{ color: colors.textError }}>
                {`${t('incorrect_code')}\n${t('verification_code_valid_info')}`}
              </SpokenText>
            )}
          </View>
        </ScrollView>
        <NextCodeButton
          code={code}
          resend={resend}
          onSent={(reply) => {
            // Digits of the earlier code are dropped before the caller gets the reply.
            setCode('');
            onSent?.(reply);
          }}
        />
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, paddingBottom: 20 }, code: { marginTop: 12, gap: 8 } });
