/** Tells screen readers about a field's error: phones read the hint, browsers the element with the id. */
export const wrongField = (hint: string, hintId?: string) => ({
  'aria-invalid': true,
  'aria-describedby': hintId,
  accessibilityHint: hint,
});
