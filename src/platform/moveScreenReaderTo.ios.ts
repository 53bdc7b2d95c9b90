import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** VoiceOver only follows the focus of a text field; elsewhere it has to be moved. */
export function moveScreenReaderTo(layer: View) {
  if (!TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(layer, 'focus');
}
