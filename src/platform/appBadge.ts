/** Sets the number on the app icon, where messages don't do that by themselves. */
export const setAppBadge = async (_count: number) => {};
