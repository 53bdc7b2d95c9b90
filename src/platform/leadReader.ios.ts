import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** VoiceOver goes by itself only to a field that is being typed in. */
export function leadReader(layer: View) {
  if (!TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(layer, 'focus');
}
