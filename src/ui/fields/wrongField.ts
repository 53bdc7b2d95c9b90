/** Says with a field that it is wrong, and why. A phone says the hint; a browser reads what has the id. */
export const wrongField = (hint: string, hintId?: string) => ({
  'aria-invalid': true,
  'aria-describedby': hintId,
  accessibilityHint: hint,
});
