import { digitsOf } from '@/common/phoneNumbers';
import { plainDigits } from '@/common/plainDigits';

/**
 * What the field of an amount takes of a text: so many digits, and what else people write with them, but for blanks in
 * between. With more digits it keeps what it held, since the beginning of an amount is another one.
 */
export function fitAmount(typed: string, held: string, maxDigits: number) {
  const text = plainDigits(typed).replace(/(\d)\s+(?=\d)/g, '$1');
  return digitsOf(text).length > maxDigits ? held : text;
}
