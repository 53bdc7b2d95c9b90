/** Phones have the code of all screens from the start. */
export const keepLoadingScreens = () => {};
