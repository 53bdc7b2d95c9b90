/** The number on the app icon, where messages don't set it by themselves. */
export const getAppBadge = async () => 0;

export const setAppBadge = async (_count: number) => {};
