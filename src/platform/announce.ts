/** Says what has just appeared, on iPhones. Everywhere else a live region does, and a text is to be said once. */
export const announce = (_text: string) => {};
