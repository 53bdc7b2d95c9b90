/*
 * Frames the caller's input fields with an optional title above and a cancel and confirm pair
 * below, all inside a view that sticks to the keyboard. It holds no state: what is typed belongs
 * to the caller, whose `onConfirm` has to read it.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardStickyView } from '@/platform/keyboard';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { cardShadow } from './cardShadow';
import { DialogButtons } from './DialogButtons';

type InputSheetProps = {
  title?: string;
  confirmLabel: string;
  /**
   * The confirm button is never disabled here, so this has to cope with empty fields.
   */
  onConfirm: () => void;
  onCancel: () => void;
  /**
   * If left out, `DialogButtons` picks a size by the width of the frame.
   */
  buttonFontSize?: number;
  children: ReactNode;
};

/** A sheet at the bottom edge for typing something. It moves up with the keyboard. */
export function InputSheet({ title, confirmLabel, onConfirm, onCancel, buttonFontSize, children }: InputSheetProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { width } = useFrameSize();
  const { bottom } = useSafeAreaInsets();

  // The bottom inset is added to the padding, so an inset of 34 gives 46 and the buttons stay
  // clear of the system's area. `!!title` turns an empty title into `false`, so no bare string
  // ends up outside a text component.
  return (
    <KeyboardStickyView
      role="dialog"
      offset={{ opened: 10 }}
      style={[styles.sheet, { width, paddingBottom: 12 + bottom, backgroundColor: colors.bgPrimary }]}
    >
      {!!title && (
        <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
          {title}
        </TextWrapper>
      )}
      {children}
      <DialogButtons
        fontSize={buttonFontSize}
        cancel={{ label: t('cancel'), color: colors.text300, onPress: onCancel }}
        confirm={{ label: confirmLabel, onPress: onConfirm }}
      />
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    paddingHorizontal: 14,
    paddingTop: 24,
    ...cardShadow,
  },
  title: { fontSize: 18, fontWeight: '800', marginLeft: 14 },
});
