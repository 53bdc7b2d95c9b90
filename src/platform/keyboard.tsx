/** Components that keep content clear of the on-screen keyboard. `KeyboardProvider` wraps the whole app. */
export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  useKeyboardState,
} from 'react-native-keyboard-controller';
