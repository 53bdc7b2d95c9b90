/*
 * Draws one row of the list of blocked users: a picture, two single lines of text and an icon. It
 * keeps no state and does no unblocking itself; a press is passed to the handler that the list
 * gives it. Colours come from the theme, both through the style factory and directly for the icon.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { AccountRowIcon } from '../menu/AccountRowIcon';

type BlockedUserProps = {
  image?: string;
  /** Businesses have a square one. */
  imageType?: 'round' | 'square';
  name?: string;
  subtitle?: string;
  onPress?: () => void;
};

/**
 * Without onPress the active opacity stays at 1, so a row that does nothing doesn't dim when
 * touched. The square style comes after the picture style in the array, so its radius wins.
 */
export function BlockedUser({ image, imageType = 'round', name, subtitle, onPress }: BlockedUserProps) {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={onPress ? 0.7 : 1} onPress={onPress} style={styles.row}>
      <CachedImage source={{ uri: image }} style={[styles.picture, imageType === 'square' && styles.square]} />
      <View style={styles.content}>
        <View style={styles.texts}>
          <KText type="h-lg" numberOfLines={1} style={styles.name}>
            {name}
          </KText>
          <KText type="p-xxs" numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </KText>
        </View>
        <AccountRowIcon icon="blockedUser" size={24} color={colors.text200} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The radius of 22 is half of the 44 point side, which makes the picture a circle; a new size
 * needs a new radius. The bottom border belongs to the content and not to the row, so the line
 * starts after the picture.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    picture: { width: 44, height: 44, borderRadius: 22, borderWidth: 1, borderColor: colors.border100 },
    square: { borderRadius: 7 },
    content: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      paddingVertical: 24,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    texts: { flex: 1, gap: 4 },
    name: { color: colors.text200 },
    subtitle: { color: colors.text400 },
  });
