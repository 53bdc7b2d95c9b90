/** A browser's page keeps to them only when told. */
export const keepPhoneManners = () => {};
