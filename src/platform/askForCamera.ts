/** Android's camera asks by itself as it opens. Asked twice in a row, people would have said their last "no". */
export const askForCamera = async () => {};
