/*
 * Draws a list of texts, one row per item with a small round bullet beside it. The styles come
 * from the theme through `useStyles`, and the caller can override the bullet's colour and the
 * list's layout.
 */
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type BulletListContentProps = { items: string[]; bulletColor?: ColorValue; listStyle?: StyleProp<ViewStyle> };

export function BulletListContent({ items, bulletColor, listStyle }: BulletListContentProps) {
  const styles = useStyles(makeStyles);

  return (
    <View style={[styles.list, listStyle]}>
      {items.map((item, position) => (
        <View key={position} style={styles.item}>
          <View style={[styles.bullet, !!bulletColor && { backgroundColor: bulletColor }]} />
          <KText type="p-md" style={styles.text}>
            {item}
          </KText>
        </View>
      ))}
    </View>
  );
}

/**
 * The radius of 1.5 is half the bullet's side of 3, which makes it a circle. `flex: 1` gives the
 * text the width that the bullet leaves, so long items wrap there.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    list: { gap: 6 },
    item: { flexDirection: 'row', gap: 8 },
    bullet: { width: 3, height: 3, marginTop: 10, borderRadius: 1.5, backgroundColor: colors.text100 },
    text: { flex: 1, color: colors.text100 },
  });
