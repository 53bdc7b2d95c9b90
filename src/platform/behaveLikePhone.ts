/** Only browsers need it. */
export const behaveLikePhone = () => {};
