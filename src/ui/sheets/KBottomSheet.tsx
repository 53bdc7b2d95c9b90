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
import { ignoreSecondTap } from '../secondTap';
import { useAppTheme } from '../theme/useAppTheme';
import { useFrameSize } from '../useFrameSize';

/** Other props go to the package's modal and override those that the sheet sets. */
export type KBottomSheetProps = Omit<BottomSheetModalProps, 'children'> & {
  ref?: Ref<KBottomSheetHandle>;
  /** The sheet's key in `allBottomSheetsRef`. */
  name?: string;
  backHandlerDisabled?: boolean;
  hideHandleIndicator?: boolean;
  /** The colour of the small bar by which the sheet is dragged. */
  handleColor?: 'text300' | 'text400' | 'border100';
  children?: ReactNode;
};

/** The base of all sheets: their look, the ways to close them, and the list of the open ones. */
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
    // Open from the moment it is asked for: on a slow phone it appears late, and the back button must not reach the
    // screen beneath meanwhile.
    createSheetHandle(() => setIsOpen(true)),
  );
  const backgroundColor = StyleSheet.flatten(backgroundStyle)?.backgroundColor ?? colors.bgPrimary;

  useImperativeHandle(ref, () => handle, [handle]);

  useLayoutEffect(() => content.set(children), [content, children]);

  useEffect(() => () => leaveRegistry(name, handle), [name, handle]);

  useEffect(() => () => handle.dismiss(), [handle]);

  // A layout effect, so that a back press right after the sheet has closed reaches the screen beneath.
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
      // As it starts to close: by its end people may be typing in a field beneath the sheet.
      Keyboard.dismiss();
      ignoreSecondTap();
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
      // Keeps the handle of a long sheet below the status bar. One point less, as a sheet that fills a browser's window
      // would be misplaced when the window gets lower.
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

/** Removes the sheet from the open ones, unless another one has opened under its name. */
function leaveRegistry(name: string, handle: KBottomSheetHandle) {
  const { [name]: open, ...others } = allBottomSheetsRef.current ?? {};
  if (open === handle) allBottomSheetsRef.current = others;
}

/** Hidden from screen readers, which close the sheet with the backdrop. */
const Handle = (props: BottomSheetHandleProps) => <BottomSheetHandle {...props} {...inaccessible} />;

/** In place of the package's background, which is a slider to screen readers. */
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
    // While the sheet is still opening, this is the second tap on what opened it.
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
 * Ends when the sheet has come to rest, unlike the package's spring: the backdrop blocks touches until the end. Runs
 * also for people who prefer reduced motion, as without an animation the package never removes the sheet.
 */
const animation = { duration: 250, easing: Easing.out(Easing.cubic), reduceMotion: ReduceMotion.Never };

/** For views that must not be one element for screen readers, or these couldn't reach what is inside. */
const inaccessible = { accessible: false, accessibilityRole: null, accessibilityLabel: null };

const styles = StyleSheet.create({ sheet: { borderRadius: 24, overflow: 'hidden' }, background: { borderRadius: 15 } });
