/** A browser window may have any shape. */
export const lockToPortrait = async () => {};
export const unlockOrientation = async () => {};
