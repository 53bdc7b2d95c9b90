import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

/** A short tap that people feel. Does nothing on devices that can't. */
export const hapticImpact = (strength: 'light' | 'heavy') =>
  void impactAsync(strength === 'heavy' ? ImpactFeedbackStyle.Heavy : ImpactFeedbackStyle.Light).catch(() => {});

export const vibrate = (milliseconds: number) => Vibration.vibrate(milliseconds);
