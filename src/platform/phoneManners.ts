/** Only browsers need it. */
export const keepPhoneManners = () => {};
