/** On the phone every screen is part of the app. */
export const keepLoadingScreens = () => {};
