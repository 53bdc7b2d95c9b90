import { AccessibilityInfo } from 'react-native';

/** Has screen readers say a text that has just appeared. Not on Android, where `liveRegion` already does. */
export const announce = (_text: string) => {};

/** Has screen readers say something that doesn't show as a text. */
export const announceUnseen = (text: string) => AccessibilityInfo.announceForAccessibility(text);

/** For the view around a text that appears: Android's screen reader says what changes in it. */
export const liveRegion = { accessibilityLiveRegion: 'polite' } as const;
