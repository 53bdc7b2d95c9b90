/**
 * Style object with a soft shadow, offset right and down.
 */
export const cardShadow = { boxShadow: '2px 2px 3px rgba(0, 0, 0, 0.4)' };
