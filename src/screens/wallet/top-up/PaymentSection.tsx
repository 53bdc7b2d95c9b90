/*
 * Draws the frame that the payment cards have in common: image and subtitle on top, a thin line,
 * then whatever children the caller gives. Other `View` props reach the outer view.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/** A card about one way to pay: its logo, its name and what there is to do. */
export function PaymentSection({
  image,
  subtitle,
  style,
  children,
  ...props
}: ViewProps & { image: ReactNode; subtitle: string }) {
  const styles = useStyles(makeStyles);

  // `style` is taken out of the props and put last in the array, so a caller can override single
  // card styles without losing the rest.
  return (
    <View {...props} style={[styles.card, style]}>
      <View style={styles.top}>
        {image}
        <KText type="p-sm" style={styles.subtitle}>
          {subtitle}
        </KText>
      </View>
      <View style={styles.line} />
      {children}
    </View>
  );
}

/**
 * The card's gap of 16 also separates the line from its neighbours, so the line needs no margin.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: {
      gap: 16,
      marginHorizontal: 16,
      marginBottom: 12,
      padding: 16,
      borderWidth: 1,
      borderRadius: 12,
      borderColor: colors.border100,
      backgroundColor: colors.bgPrimary,
    },
    top: { gap: 8 },
    subtitle: { color: colors.text100 },
    line: { height: 1, backgroundColor: colors.border100 },
  });
