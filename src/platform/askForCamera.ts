/** Android asks for permission when the camera opens. If the app asked as well, two refusals at once would be final. */
export const askForCamera = async () => {};
