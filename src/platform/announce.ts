import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text that has just appeared, where `liveRegion` doesn't; Android's does. */
export const announce = (_text: string) => {};

/** Says what doesn't show as a text. */
export const announceUnseen = (text: string) => AccessibilityInfo.announceForAccessibility(text);

/** For the view around a text that appears: Android's screen reader says what changes in it. */
export const liveRegion = { accessibilityLiveRegion: 'polite' } as const;
