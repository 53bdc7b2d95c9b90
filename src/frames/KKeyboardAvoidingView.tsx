import { Platform, StyleSheet, View } from 'react-native';
import type { KeyboardAvoidingViewProps } from 'react-native-keyboard-controller';
import { KeyboardAvoidingView, useKeyboardState } from '@/platform/keyboard';

type KKeyboardAvoidingViewProps = KeyboardAvoidingViewProps & {
  noPadding?: boolean;
  /** No extra space above the keyboard on Android. */
  noAndroidOffset?: boolean;
  /** The same extra space above every keyboard on iOS. */
  noIosOffset?: boolean;
};

/** Keeps a form and its button visible above the keyboard. */
export function KKeyboardAvoidingView({
  noPadding,
  noAndroidOffset,
  noIosOffset,
  children,
  ...props
}: KKeyboardAvoidingViewProps) {
  const isTall = useKeyboardState(({ height }) => height > 300);
  const offset = Platform.select({ ios: isTall && !noIosOffset ? 42 : 28, default: noAndroidOffset ? 0 : 28 });

  return (
    <KeyboardAvoidingView
      automaticOffset
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      keyboardVerticalOffset={offset}
      style={styles.fill}
      {...props}
    >
      <View style={[styles.fill, !noPadding && styles.padding]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  padding: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
