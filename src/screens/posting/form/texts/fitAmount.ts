import { digitsOf } from '@/common/phoneNumbers';
import { plainDigits } from '@/common/plainDigits';

/**
 * What a number field contains after typing: other characters are allowed, but spaces between digits are removed. With
 * more than `maxDigits` digits the field stays as it was, since a number cut short would be another amount.
 */
export function fitAmount(typed: string, held: string, maxDigits: number) {
  const text = plainDigits(typed).replace(/(\d)\s+(?=\d)/g, '$1');
  return digitsOf(text).length > maxDigits ? held : text;
}
