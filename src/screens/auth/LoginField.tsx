/*
 * Wraps `KInput` for typing a login: the typed text passes through `readLogin` before the caller's
 * `onChangeText` gets it, so the `value` a caller stores and hands back is the processed text, not
 * the raw one.
 */
import { useTranslation } from 'react-i18next';
import { KInput, type KInputProps } from '@/ui/fields/KInput';
import { readLogin } from './readLogin';

type LoginFieldProps = Pick<KInputProps, 'ref' | 'value' | 'error' | 'errorMessage' | 'next' | 'onSend'> & {
  onChangeText: (login: string) => void;
};

/** The login of an account: its e-mail address or its phone number. */
export function LoginField({ onChangeText, ...field }: LoginFieldProps) {
  const { t } = useTranslation();

  return (
    <KInput
      {...field}
      label={t('phone_or_email_input')}
      onChangeText={(typed) => onChangeText(readLogin(typed))}
      inputProps={{ autoCorrect: false, textContentType: 'username', autoComplete: 'username', inputMode: 'email' }}
    />
  );
}
