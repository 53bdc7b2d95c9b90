const DEFAULT_INPUT_MAX_LENGTH = 255;

/** How many characters a row of text takes. */
export const getInputMaxLength = ({ maxlength }: { maxlength?: number | string }) =>
  Number(maxlength) || DEFAULT_INPUT_MAX_LENGTH;
