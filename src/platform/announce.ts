import { AccessibilityInfo } from 'react-native';

/** Says what has just appeared, where `liveRegion` doesn't: a text is to be said once. */
export const announce = (_text: string) => {};

/** Says what doesn't show as a text. */
export const announceUnseen = (text: string) => AccessibilityInfo.announceForAccessibility(text);

/** For the view around a text that appears. Only Android says by itself what changes in there. */
export const liveRegion = { accessibilityLiveRegion: 'polite' } as const;
