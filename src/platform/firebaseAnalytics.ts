import { getAnalytics, logEvent, setUserId } from '@react-native-firebase/analytics';
import { getApps } from '@react-native-firebase/app';

/** A build without Firebase keys has no Firebase app. */
const isOn = () => getApps().length > 0;

export const logFirebaseEvent = async (name: string, params: object) => {
  if (isOn()) await logEvent(getAnalytics(), name, params);
};

export const setFirebaseUser = async (id: string | null) => {
  if (isOn()) await setUserId(getAnalytics(), id);
};
