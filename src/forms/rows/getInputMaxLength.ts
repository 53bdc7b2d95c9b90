/**
 * Reads a row's length limit; a missing, zero or unreadable one gives 255.
 */
const DEFAULT_INPUT_MAX_LENGTH = 255;

export const getInputMaxLength = ({ maxlength }: { maxlength?: number | string }) =>
  Number(maxlength) || DEFAULT_INPUT_MAX_LENGTH;
