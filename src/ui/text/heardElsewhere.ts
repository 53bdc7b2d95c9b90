/**
 * For a text that screen readers say with something else, such as a label with its field. With `aria-hidden` alone, an
 * iPhone's would still stop at the text itself.
 */
export const heardElsewhere = { 'aria-hidden': true, accessible: false } as const;
