/** The number on the app icon. Only iPhones let the app set it; Android counts the notifications itself. */
export const getAppBadge = async () => 0;

export const setAppBadge = async (_count: number) => {};
