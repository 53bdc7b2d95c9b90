/** Removes the page's notice for browsers that can't start the app. The page stays empty until the first screen. */
export const keepLaunchScreen = () => document.getElementById('not-started')?.remove();
export const hideLaunchScreen = () => {};
