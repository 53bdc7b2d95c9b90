import { Alert } from 'react-native';

/** The platform's own dialog, which stays while screens come and go beneath it. */
export const showAlert = (title: string) => Alert.alert(title);
