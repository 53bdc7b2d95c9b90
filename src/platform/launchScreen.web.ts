/** Removes the page's notice for browsers that can't start the app. Nothing else shows until the first screen. */
export const keepLaunchScreen = () => document.getElementById('not-started')?.remove();
export const hideLaunchScreen = () => {};
