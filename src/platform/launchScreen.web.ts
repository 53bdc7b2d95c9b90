export const keepLaunchScreen = () => {};
export const hideLaunchScreen = () => {};
