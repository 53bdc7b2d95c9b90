export type NumberRange = { minValue?: number; maxValue?: number };

/** The bound that a number breaks, if any. A bound of 0 doesn't count. */
export function getBrokenBound(number: number, { minValue, maxValue }: NumberRange): keyof NumberRange | undefined {
  if (minValue && number < minValue) return 'minValue';
  if (maxValue && number > maxValue) return 'maxValue';
}

/** The text after a press on plus or minus. An empty field starts from the lower bound. */
export const stepNumber = (text: string, step: 1 | -1, { minValue }: NumberRange) =>
  Math.max(0, readNumber(text || `${minValue ?? 0}`) + step);

export const readNumber = (text: string) => Number(text.replace(/\D/g, ''));

/** Whether the number has reached the bound in the direction of the step. */
export const isAtBound = (text: string, step: 1 | -1, { minValue, maxValue }: NumberRange) =>
  step < 0 ? !!minValue && readNumber(text) <= minValue : !!maxValue && readNumber(text) >= maxValue;
