/**
 * Outside browsers the answer is fixed: no check is made.
 */
export const hasShareMenu = () => true;
