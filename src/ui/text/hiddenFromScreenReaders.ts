/**
 * For a text that screen readers say together with something else, such as a field's label. `aria-hidden` alone isn't
 * enough: VoiceOver on iPhones would still stop at it.
 */
export const hiddenFromScreenReaders = { 'aria-hidden': true, accessible: false } as const;
