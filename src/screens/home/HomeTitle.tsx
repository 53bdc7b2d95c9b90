/** Phones need no title: the selected tab at the bottom tells screen readers where they are. */
export const HomeTitle = () => null;
