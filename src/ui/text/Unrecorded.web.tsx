import { View, type ViewProps } from 'react-native';

/** The browser build records no sessions. */
export const Unrecorded = (props: ViewProps) => <View {...props} />;
