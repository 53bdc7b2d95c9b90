/** For words that a screen reader hears with something else, as a label with its field. An iPhone asks for both. */
export const heardElsewhere = { 'aria-hidden': true, accessible: false } as const;
