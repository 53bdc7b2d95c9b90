/*
 * Shows the code field for a sign-in with a second step. The form holds just the typed code, while
 * `enterCode` and `onStartOver` come from the parent, which decides what happens next. The code is
 * sent by the button or by the keyboard's done key.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { plainDigits } from '@/common/plainDigits';
import { FormButton } from '@/ui/buttons/FormButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { Unrecorded } from '@/ui/text/Unrecorded';
import { useStyles } from '@/ui/theme/useStyles';
import { useForm } from '../useForm';

type SecondFactorFormProps = {
  /** Where the code was sent. */
  info?: string;
  /**
   * `onRefused` empties the field. The caller has to call it, because this form doesn't look at
   * the answer itself.
   */
  enterCode: (code: string, onRefused: () => void) => unknown;
  onStartOver: () => void;
};

/** The second step of a sign-in: one plain field for the code, which isn't sent automatically. */
export function SecondFactorForm({ info, enterCode, onStartOver }: SecondFactorFormProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // Only the server checks the code: it may come from an app or a card, in several lengths.
  const { field, submit, reset } = useForm({ code: '' }, { code: () => undefined });
  // The check gives no error to show, so the value and its setter are enough here.
  const { value, onChangeText } = field('code');

  // The field is emptied only through the callback; until then the typed code stays visible.
  const verify = () => submit(({ code }) => enterCode(code, () => reset({ code: '' })));

  // Typed text goes through `plainDigits` before it is stored, so `٠٩١` becomes `091`. `maxLength`
  // stops the input at six characters.
  return (
    <View style={styles.form}>
      {!!info && (
        <KText type="p-md" style={styles.text}>
          {info}
        </KText>
      )}
      <KText type="h-md" style={styles.text}>
        {t('enter_verification_code')}
      </KText>
      <Unrecorded>
        <TextInput
          autoFocus
          autoCorrect={false}
          accessibilityLabel={t('verification_code')}
          value={value}
          onChangeText={(code) => onChangeText(plainDigits(code))}
          onSubmitEditing={verify}
          maxLength={6}
          keyboardType="number-pad"
          returnKeyType="done"
          style={styles.code}
        />
      </Unrecorded>
      <FormButton label={t('verify')} onPress={verify} />
      <Pressable accessibilityRole="link" hitSlop={10} onPress={onStartOver}>
        <KText type="p-md" style={styles.link}>
          {t('start_over')}
        </KText>
      </Pressable>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    form: { padding: 20, gap: 16 },
    text: { color: colors.text100, textAlign: 'center' },
    code: {
      alignSelf: 'center',
      width: 120,
      height: 60,
      textAlign: 'center',
      fontFamily: 'Kelvo-Regular',
      fontSize: 24,
      color: colors.text100,
      borderRadius: 8,
      backgroundColor: colors.controlDefault,
    },
    link: { color: colors.textBrand, textAlign: 'center' },
  });
