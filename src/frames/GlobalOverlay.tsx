/*
 * Draws whichever overlay the store asks for and blocks the screens below while it is up.
 * `getShownOverlay` picks one kind from the overlay state, and that one value drives the dimming,
 * the keyboard, the back button and the choice of dialog. The callbacks of dialogs that return a
 * choice are wrapped, so that an answer reaches whoever opened the dialog and also clears the
 * store.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, type View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { addBackListener } from '@/platform/backButton';
import { coverRest } from '@/platform/coverRest';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { closeOverlay } from '@/store/overlaySlice';
import { StandInContext } from '@/ui/lazyPart';
import { ignoreSecondTap, useIsSecondTapIgnored } from '@/ui/secondTap';
import { lazyScreen } from './lazyScreen';
import { LoadingBox } from './Loading';
import { getShownOverlay } from './overlay/getShownOverlay';
import { MessageBoxOverlay } from './overlay/MessageBoxOverlay';
import { PickerOverlay } from './overlay/PickerOverlay';
import { RangeInputOverlay } from './overlay/RangeInputOverlay';
import { TextInputOverlay } from './overlay/TextInputOverlay';

const CalendarOverlay = lazyScreen(() => import('./overlay/CalendarOverlay'));

/** The layer above every screen: the loading veil, or one dialog, as the store says. */
export function GlobalOverlay() {
  const overlay = useAppSelector((state) => state.overlay);
  const dispatch = useAppDispatch();
  const { message, picker, rangeInput, textInput, calendar } = overlay;
  const shown = getShownOverlay(overlay);
  const isShown = shown !== undefined;
  // `active` is the plain loading veil. It gets no back listener below, so a back press doesn't
  // close it from here.
  const isDialog = isShown && shown !== 'active';
  const isSecondTapIgnored = useIsSecondTapIgnored();
  const layer = useRef<View>(null);
  const veil = useSharedValue(0);
  // Near the end of a fade the value gets so small that JavaScript would print it with an
  // exponent. Three decimals avoid that: 0.0000003 becomes 0.000.
  const veilStyle = useAnimatedStyle(() => ({ backgroundColor: `rgba(0,0,0,${veil.get().toFixed(3)})` }));

  // Used for taps. After closing, the layer goes on catching touches for as long as second taps
  // are ignored, so a double tap does not reach the screen below.
  const close = () => {
    dispatch(closeOverlay());
    ignoreSecondTap();
  };

  useEffect(() => {
    veil.set(withTiming(isShown ? 0.8 : 0, { duration: 300 }));
  }, [veil, isShown]);

  useEffect(() => (shown ? coverRest(layer.current) : undefined), [shown]);

  useEffect(() => {
    // The range input opens the keyboard itself.
    if (shown !== 'rangeInput') Keyboard.dismiss();
  }, [overlay, shown]);

  useEffect(() => {
    if (!isDialog) return;
    // Unlike `close`, this doesn't start ignoring second taps, as no tap has closed the dialog.
    // Returning true marks the press as handled.
    const closeByBack = () => {
      dispatch(closeOverlay());
      return true;
    };
    return addBackListener(closeByBack, true);
  }, [isDialog, dispatch]);

  return (
    <Animated.View
      ref={layer}
      pointerEvents={isShown || isSecondTapIgnored ? 'auto' : 'none'}
      accessibilityViewIsModal={isShown}
      style={[styles.layer, (shown === 'rangeInput' || shown === 'textInput') && styles.atBottom, veilStyle]}
    >
      {shown === 'active' && <LoadingBox />}
      {shown === 'message' && message && <MessageBoxOverlay {...message} dismissFct={close} />}
      {shown === 'picker' && picker && (
        <PickerOverlay
          {...picker}
          selectFct={(choice) => {
            // `selectFct` is optional here, and the picker closes with or without it. The callback
            // runs first, so if it throws, the picker stays open.
            picker.selectFct?.(choice);
            close();
          }}
          cancelFct={close}
        />
      )}
      {shown === 'rangeInput' && rangeInput && (
        <RangeInputOverlay
          {...rangeInput}
          selectFct={(...range) => {
            rangeInput.selectFct(...range);
            close();
          }}
          cancelFct={close}
        />
      )}
      {shown === 'textInput' && textInput && (
        <TextInputOverlay
          {...textInput}
          selectFct={(text) => {
            textInput.selectFct(text);
            close();
          }}
          cancelFct={close}
        />
      )}
      {shown === 'calendar' && calendar && (
        <StandInContext value={<LoadingBox />}>
          <CalendarOverlay {...calendar} dismissFct={close} />
        </StandInContext>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', zIndex: 99999 },
  atBottom: { justifyContent: 'flex-end' },
});
