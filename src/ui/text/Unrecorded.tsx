import { View, type ViewProps } from 'react-native';

/** Keeps what it holds out of session recordings: passwords, codes, messages, documents. */
export const Unrecorded = (props: ViewProps) => (
  // The recorder looks for this label, on a view of its own; screen readers are told to pass over it.
  <View {...props} accessibilityLabel="ph-no-capture" importantForAccessibility="no" collapsable={false} />
);
