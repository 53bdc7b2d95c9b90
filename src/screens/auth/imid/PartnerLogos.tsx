/*
 * Draws the two logos with a thin divider between them and presents them to screen readers as a
 * single image. The small variant narrows the gap and changes the divider, but not the size of the
 * logos.
 */
import { StyleSheet, View } from 'react-native';
import Logo from '@/img/logo.svg';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { ImIDLogoIcon } from './ImIDLogoIcon';

/** The logos of the app and of imID. `isSmall` is for a sheet. */
export function PartnerLogos({ isSmall }: { isSmall?: boolean }) {
  const styles = useStyles(makeStyles);

  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel="imID, Kelvo"
      style={[styles.row, isSmall && styles.smallRow]}
    >
      <ImIDLogoIcon />
      <View style={[styles.divider, isSmall && styles.smallDivider]} />
      <Logo width={85} height={30} color={styles.kelvo.color} />
    </View>
  );
}

/**
 * The small styles are laid over the normal ones and hold only what differs. `kelvo` isn't applied
 * as a style: its colour is passed to the drawing.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
    smallRow: { gap: 12 },
    divider: { width: 0.35, height: 28, backgroundColor: colors.text100 },
    kelvo: { color: colors.text100 },
    smallDivider: { width: 1, height: 24, backgroundColor: colors.text400 },
  });
