import { digitsOf } from '@/common/phoneNumbers';
import { plainDigits } from '@/common/plainDigits';

/**
 * The text that a number field accepts: at most `maxDigits` digits, with other signs but without blanks between digits.
 * A longer number leaves the field as it was, since its beginning would be another amount.
 */
export function fitAmount(typed: string, held: string, maxDigits: number) {
  const text = plainDigits(typed).replace(/(\d)\s+(?=\d)/g, '$1');
  return digitsOf(text).length > maxDigits ? held : text;
}
