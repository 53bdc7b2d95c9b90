/** The page stays empty until then: its words for browsers that can't start the app aren't for this one. */
export const keepLaunchScreen = () => document.getElementById('not-started')?.remove();
export const hideLaunchScreen = () => {};
