/** Phones' screen readers hear from the tab at the bottom where they are. */
export const HomeTitle = () => null;
