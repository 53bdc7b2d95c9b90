/*
 * Replaces the keyboard library's components with plain views, as nothing here makes room for a
 * keyboard. The views take out the properties that only that library understands, so that these
 * don't reach React Native's own views, and pass on the rest.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type {
  KeyboardAvoidingViewProps,
  KeyboardAwareScrollViewProps,
  KeyboardStickyViewProps,
} from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';

/** The browser scrolls the focused field into view itself. So scrolling must not close the keyboard here. */
export const KeyboardAwareScrollView = ({
  bottomOffset,
  keyboardDismissMode,
  ...props
}: KeyboardAwareScrollViewProps) => <Animated.ScrollView {...props} />;

export const KeyboardAvoidingView = ({
  behavior,
  automaticOffset,
  keyboardVerticalOffset,
  ...props
}: KeyboardAvoidingViewProps) => <View {...props} />;

export const KeyboardStickyView = ({ offset, ...props }: KeyboardStickyViewProps) => <View {...props} />;

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

/**
 * The selector runs on a fixed state at each render. Nothing is subscribed to, so a keyboard that
 * opens causes no new render.
 */
export const useKeyboardState = <Value,>(select: (state: { height: number; isVisible: boolean }) => Value) =>
  select({ height: 0, isVisible: false });
