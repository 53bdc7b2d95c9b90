import {
  BottomSheetBackdrop,
  BottomSheetHandle,
  BottomSheetModal,
  useBottomSheet,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  type BottomSheetHandleProps,
  type BottomSheetModalProps,
} from '@gorhom/bottom-sheet';
import { useEffect, useImperativeHandle, useLayoutEffect, useState, type ReactNode, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, Pressable, StyleSheet, View } from 'react-native';
import { Easing, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addBackListener } from '@/platform/backButton';
import { keepFocus } from '@/platform/keepFocus';
import { createSheetHandle } from './createSheetHandle';
import type { KBottomSheetHandle } from './KBottomSheetHandle';
import { SheetContent, useSheetPlace } from './SheetContent';
import { SheetLayer } from './SheetLayer';
import { allBottomSheetsRef } from './sheetRefs';
import { loseSecondTap } from '../secondTap';
import { useAppTheme } from '../theme/useAppTheme';
import { useFrameSize } from '../useFrameSize';

/** What isn't named here goes to the modal sheet of the package, and wins over the sheet's own settings. */
export type KBottomSheetProps = Omit<BottomSheetModalProps, 'children'> & {
  ref?: Ref<KBottomSheetHandle>;
  /** Under this name the sheet stands among the open ones. */
  name?: string;
  backHandlerDisabled?: boolean;
  hideHandleIndicator?: boolean;
  /** Of the bar that says that the sheet can be dragged. */
  handleColor?: 'text300' | 'text400' | 'border100';
  children?: ReactNode;
};

/** What every sheet of the app stands on: its look, its ways to close, and its place among the open ones. */
export function KBottomSheet({
  ref,
  name = '',
  backHandlerDisabled = false,
  enablePanDownToClose = true,
  hideHandleIndicator = false,
  handleColor = 'text300',
  handleIndicatorStyle,
  backgroundStyle,
  onChange,
  onAnimate,
  onDismiss,
  children,
  ...props
}: KBottomSheetProps) {
  const place = useSheetPlace();
  const { colors } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useFrameSize();
  const [isOpen, setIsOpen] = useState(false);
  const [{ modalRef, handle, moves, arrives, isGone, motion, content }] = useState(() =>
    // Back must not reach what the sheet is about to cover, and on a slow phone it rises late.
    createSheetHandle(() => setIsOpen(true)),
  );
  const backgroundColor = StyleSheet.flatten(backgroundStyle)?.backgroundColor ?? colors.bgPrimary;

  useImperativeHandle(ref, () => handle, [handle]);

  useLayoutEffect(() => content.set(children), [content, children]);

  useEffect(() => () => leaveRegistry(name, handle), [name, handle]);

  useEffect(() => () => handle.dismiss(), [handle]);

  // It goes with the sheet: a back that follows at once is meant for what lies beneath.
  useLayoutEffect(() => {
    if (!isOpen || backHandlerDisabled) return;
    return addBackListener(() => {
      handle.dismiss();
      return true;
    });
  }, [isOpen, backHandlerDisabled, handle]);

  const enter = () => {
    setIsOpen(true);
    allBottomSheetsRef.current = { ...allBottomSheetsRef.current, [name]: handle };
  };

  const leave = () => {
    setIsOpen(false);
    leaveRegistry(name, handle);
  };

  const animate: BottomSheetModalProps['onAnimate'] = (from, to, ...positions) => {
    if (to === -1) {
      // At once: by the time it has gone somebody may be typing in a field below it.
      Keyboard.dismiss();
      loseSecondTap();
    } else {
      enter();
    }
    moves(to);
    onAnimate?.(from, to, ...positions);
  };

  const change: BottomSheetModalProps['onChange'] = (index, ...rest) => {
    if (index === -1) {
      leave();
    } else {
      enter();
      arrives();
    }
    onChange?.(index, ...rest);
  };

  const dismissed = () => {
    if (!isGone()) return;
    leave();
    onDismiss?.();
  };

  return (
    <BottomSheetModal
      ref={modalRef}
      {...inaccessible}
      containerComponent={SheetLayer}
      animationConfigs={animation}
      enableDynamicSizing
      // Long content must not take the handle below the status bar, nor fill a browser's window to the point: as that
      // gets lower, the sheet would lose its place.
      maxDynamicContentSize={height - top - 1}
      enablePanDownToClose={enablePanDownToClose}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      stackBehavior="push"
      bottomInset={Platform.OS === 'android' ? bottom : undefined}
      handleIndicatorStyle={[{ backgroundColor: colors[handleColor] }, handleIndicatorStyle]}
      handleStyle={{ backgroundColor }}
      handleComponent={hideHandleIndicator ? null : Handle}
      backgroundComponent={Background}
      backgroundStyle={[{ backgroundColor: colors.bgPrimary }, backgroundStyle]}
      backdropComponent={enablePanDownToClose ? ClosingBackdrop : StayingBackdrop}
      style={styles.sheet}
      {...props}
      onAnimate={animate}
      onChange={change}
      onDismiss={dismissed}
    >
      <SheetContent place={place} motion={motion} content={content} />
    </BottomSheetModal>
  );
}

/** Another sheet may be open under the same name. */
function leaveRegistry(name: string, handle: KBottomSheetHandle) {
  const { [name]: open, ...others } = allBottomSheetsRef.current ?? {};
  if (open === handle) allBottomSheetsRef.current = others;
}

/** Only for fingers; a screen reader closes the sheet with the backdrop. */
const Handle = (props: BottomSheetHandleProps) => <BottomSheetHandle {...props} {...inaccessible} />;

/** The package's own is a slider to screen readers. */
const Background = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[styles.background, style]} />
);

const ClosingBackdrop = (props: BottomSheetBackdropProps) => <Backdrop {...props} closes />;

const StayingBackdrop = (props: BottomSheetBackdropProps) => <Backdrop {...props} closes={false} />;

function Backdrop({ closes, ...props }: BottomSheetBackdropProps & { closes: boolean }) {
  const { t } = useTranslation();
  const { close } = useBottomSheet();
  const [shownAt] = useState(() => performance.now());

  const press = () => {
    Keyboard.dismiss();
    // Beside a sheet that still rises, it is the second tap on what opened it.
    if (closes && performance.now() - shownAt > animation.duration) close();
  };

  return (
    <BottomSheetBackdrop
      {...props}
      {...inaccessible}
      opacity={0.8}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior="none"
    >
      <Pressable
        {...keepFocus}
        accessible={closes}
        accessibilityRole={closes ? 'button' : undefined}
        accessibilityLabel={closes ? t('close') : undefined}
        onPress={press}
        style={StyleSheet.absoluteFill}
      />
    </BottomSheetBackdrop>
  );
}

/**
 * Ends when the sheet stands still, since its backdrop takes the touches until then. It runs for those who asked for less
 * motion, too: without it the modal loses track, and the sheet never goes.
 */
const animation = { duration: 250, easing: Easing.out(Easing.cubic), reduceMotion: ReduceMotion.Never };

/** As one element, a screen reader could not get at what a part of the sheet holds. */
const inaccessible = { accessible: false, accessibilityRole: null, accessibilityLabel: null };

const styles = StyleSheet.create({ sheet: { borderRadius: 24, overflow: 'hidden' }, background: { borderRadius: 15 } });
