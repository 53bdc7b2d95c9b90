/*
 * Draws the profile picture with a button below it for choosing another one. It keeps no state:
 * the parent passes the address and the waiting flag, and a press goes back through the callback.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/ui/Spinner';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type AvatarRowProps = {
  /**
   * Without an address no picture is drawn, and the place shrinks to its minimum height of 24,
   * which still leaves room for the spinner. With both, the spinner comes later in the tree and so
   * lies over the old picture.
   */
  address?: string;
  /** A photo was picked and is still being prepared. */
  isComing: boolean;
  onChange: () => void;
};

export function AvatarRow({ address, isComing, onChange }: AvatarRowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <View style={styles.column}>
      <View style={styles.place}>
        {!!address && <CachedImage source={{ uri: address }} style={styles.picture} />}
        {isComing && <Spinner color="#ccc" style={StyleSheet.absoluteFill} />}
      </View>
      <CAction hitSlop={10} onPress={onChange} style={[styles.button, { backgroundColor: colors.controlFocused }]}>
        <KText type="p-xxs" style={{ color: colors.textBrand }}>
          {t('change')}
        </KText>
      </CAction>
    </View>
  );
}

/**
 * The radius of 50 is half of the picture's 100, which makes it a circle; change them together.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 12, paddingVertical: 16, marginBottom: 8 },
  place: { width: 100, minHeight: 24 },
  picture: { width: 100, height: 100, borderRadius: 50 },
  button: { borderRadius: 100, paddingHorizontal: 12, paddingVertical: 6 },
});
