import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

/** A tap that the finger feels. A device without one stays still. */
export const hapticImpact = (strength: 'light' | 'heavy') =>
  void impactAsync(strength === 'heavy' ? ImpactFeedbackStyle.Heavy : ImpactFeedbackStyle.Light).catch(() => {});

export const vibrate = (milliseconds: number) => Vibration.vibrate(milliseconds);
