import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ForgotButtonProps = {
  /** Called before the next screen opens, so that a sheet can close. */
  onPress?: () => void;
};

/** Opens the way to a new password, also for people who have none yet because they signed in through a provider. */
export function ForgotButton({ onPress }: ForgotButtonProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();

  const press = () => {
    onPress?.();
    openRoute('ForgotPasswordScreen');
  };

  return (
    <Pressable accessibilityRole="link" hitSlop={10} style={styles.link} onPress={press}>
      <KText type="p-md" style={{ color: colors.textBrand }}>
        {t('forgot_password')}
      </KText>
    </Pressable>
  );
}

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start' } });
