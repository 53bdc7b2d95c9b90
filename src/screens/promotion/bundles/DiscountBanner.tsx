/*
 * Shows a discount as a coloured box with a title, an optional description and a drawing beside
 * them.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import DiscountIcon from './discount.svg';

type DiscountBannerProps = { title: string; description?: string; style?: StyleProp<ViewStyle> };

export function DiscountBanner({ title, description, style }: DiscountBannerProps) {
  const styles = useStyles(makeStyles);

  // The caller's style comes last and so can override the box. The double negation matters: a bare
  // empty string inside a View would be an error in React Native.
  return (
    <View style={[styles.box, style]}>
      <View style={styles.texts}>
        <KText type="display-lg" style={styles.text}>
          {title}
        </KText>
        {!!description && (
          <KText type="p-md" style={styles.text}>
            {description}
          </KText>
        )}
      </View>
      <DiscountIcon />
    </View>
  );
}

/**
 * The flex makes long texts wrap instead of pushing the drawing out of the box.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 24,
      padding: 20,
      borderRadius: 12,
      backgroundColor: colors.controlBrand200,
    },
    texts: { flex: 1, gap: 8 },
    text: { color: colors.text100 },
  });
