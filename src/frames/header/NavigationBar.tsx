/*
 * Lays out a row with an optional back button and an optional close button on either side.
 * `onClose` goes to the close button alone; without it, that button goes back by itself, as the
 * back button does in any case.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NavigationBackButton } from './NavigationBackButton';
import { PageBackButton } from './PageBackButton';
import { PageCloseButton } from './PageCloseButton';

type NavigationBarProps = {
  onClose?: () => void;
  showBackButton?: boolean;
  showCloseButton?: boolean;
  /**
   * Counts only together with `showCloseButton`, and the button is on one side at a time.
   */
  closeButtonPosition?: 'left' | 'right';
  /** Gives a close button on the left the look of the older header. */
  showOldButton?: boolean;
  backgroundColor?: ColorValue;
};

/** A header row for pages outside the usual frame. */
export function NavigationBar({
  onClose,
  showBackButton,
  showCloseButton,
  closeButtonPosition = 'right',
  showOldButton,
  backgroundColor,
}: NavigationBarProps) {
  const { colors } = useAppTheme();
  // Both candidates are defined outside this component, so their identity is stable and the button
  // isn't remounted on each render.
  const CloseOnLeft = showOldButton ? OldCloseButton : PageCloseButton;

  // The left container is rendered even when empty; the content beside it takes up the remaining
  // width.
  return (
    <View style={[styles.row, { backgroundColor: backgroundColor ?? colors.bgPrimary }]}>
      <View>{showCloseButton && closeButtonPosition === 'left' && <CloseOnLeft onPress={onClose} />}</View>
      <View style={styles.content}>
        {showBackButton && (
          <View style={styles.back}>
            <PageBackButton />
          </View>
        )}
        {showCloseButton && closeButtonPosition === 'right' && (
          <View style={styles.close}>
            <PageCloseButton onPress={onClose} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `NavigationBackButton` reads the current route, so this variant works only inside a navigator's
 * screen. During a search it shows an arrow in spite of its type.
 */
function OldCloseButton({ onPress }: { onPress?: () => void }) {
  const { colors } = useAppTheme();
  return <NavigationBackButton type="close" tintColor={colors.text100} onPress={onPress} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16, paddingTop: 8 },
  content: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  back: { left: -3 },
  close: { flex: 1, alignItems: 'flex-end' },
});
