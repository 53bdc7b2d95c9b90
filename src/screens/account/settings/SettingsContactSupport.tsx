/*
 * Shows a text with a link on the left and a drawing on the right that runs past the card's edges.
 * The texts come from the caller, while the link's target is fixed here.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { ContactSupportIcon } from '../menu/ContactSupportIcon';

type SettingsContactSupportProps = { label?: string; caption?: string; action?: string };

/** The way to the support team, as a card of the settings menu. */
export function SettingsContactSupport({ label, caption, action }: SettingsContactSupportProps) {
  const openRoute = useOpenRoute();
  const styles = useStyles(makeStyles);

  // Only the action text can be pressed, with 10 more on each side. The drawing lets touches
  // through, so it can't block the link where the two overlap.
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <KText type="h-xl" style={styles.label}>
          {label}
        </KText>
        <KText type="p-xs" style={styles.caption}>
          {caption}
        </KText>
        <TouchableOpacity
          accessibilityRole="link"
          hitSlop={10}
          onPress={() => openRoute('SettingsNavigator', { screen: 'ContactSupportScreen' })}
        >
          <KText type="p-xs" style={styles.action}>
            {action}
          </KText>
        </TouchableOpacity>
      </View>
      <View style={styles.drawing} pointerEvents="none">
        <ContactSupportIcon width={180} height={100} preserveAspectRatio="xMaxYMax meet" />
      </View>
    </View>
  );
}

/**
 * The drawing slides 28 under the texts, and `zIndex` keeps them on top. At the bottom, 20 of the
 * margin cancels the card's padding and 27 goes beyond the edge, where `overflow` cuts it off. On
 * the right it runs 20 over.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      paddingVertical: 20,
      paddingLeft: 20,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: colors.bgPrimary,
    },
    texts: { flex: 1, alignItems: 'flex-start', zIndex: 1 },
    label: { color: colors.text100 },
    caption: { color: colors.text400, marginBottom: 12 },
    action: { color: colors.textBrand, textDecorationLine: 'underline' },
    /** Clipped by the card's edge. */
    drawing: { alignSelf: 'flex-end', marginLeft: -28, marginRight: -20, marginBottom: -27 - 20 },
  });
