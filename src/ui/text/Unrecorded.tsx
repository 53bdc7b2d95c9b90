import { View, type ViewProps } from 'react-native';

/** Keeps its content out of session recordings: passwords, codes, messages, documents. */
export const Unrecorded = (props: ViewProps) => (
  // The recorder looks for this label on a native view, so `collapsable` is off. Screen readers ignore the label.
  <View {...props} accessibilityLabel="ph-no-capture" importantForAccessibility="no" collapsable={false} />
);
