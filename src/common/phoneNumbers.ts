import type { CountryOption } from './CountryOption';

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Lays the digits of a text into a mask, in which each "8" stands for one digit. */
export function applyNumberMask(mask: string, text: string) {
  const digits = digitsOf(text);
  let used = 0;
  let result = '';
  for (const sign of mask) {
    const left = used < digits.length;
    if (sign === '8') {
      if (!left) break;
      result += digits[used++];
    } else if (left || result.length < 2) {
      result += sign;
    }
  }
  return result;
}

/**
 * A number as it stands behind its country's code. Many write it as they dial it, with that code again or with the 0
 * (in Russia the 8) of calls inside the country: what the mask has no room for goes, if it is one of these.
 * A number that still doesn't fit stays as it was typed.
 */
export function fitBehindCode({ countryCode, mask }: Pick<CountryOption, 'countryCode' | 'mask'>, text: string) {
  if (!mask) return text;
  const places = digitsOf(mask).length;
  const code = digitsOf(countryCode);
  const digits = [new RegExp(`^(00)?${code}`), code === '7' ? /^8/ : /^0/].reduce(
    (left, prefix) => (left.length > places ? left.replace(prefix, '') : left),
    digitsOf(text),
  );
  return digits.length > places ? text : digits && applyNumberMask(mask, digits);
}

/** The mask by the number of digits, for countries that have none of their own here. */
const FOREIGN_MASKS: Record<number, string> = { 10: '+8888 88-88-88', 12: '+888 888 88-88-88' };

/** Formats a phone number while it is typed; runs on the whole text at every change. */
export function applyPhoneNumberMask(text: string) {
  const digits = digitsOf(text);
  if (text.startsWith('+3741')) return applyNumberMask('+888 88 88-88-88', `${digits}0`);
  if (text.startsWith('+374')) return applyNumberMask('+888 88 88-88-88', digits);
  if (/^\+[71]/.test(text)) return applyNumberMask('+8 888 888-88-88', digits);
  if (text.startsWith('+')) {
    const mask = digits.length >= 13 ? '+8888 888-88888888888' : FOREIGN_MASKS[digits.length];
    return applyNumberMask(mask ?? '+8888 888-88-88', digits);
  }
  const isLocal = /^[0(]/.test(text);
  if (digits.length <= 6 && !isLocal) return applyNumberMask('88-88-88', digits);
  if (digits.length < 2) return digits;
  if (digits === '00') return '+';
  return applyNumberMask(isLocal ? '(888) 88-88-88' : '(088) 88-88-88', digits);
}

/** A number that can be dialled: a leading 0 is Armenia's own. */
export function cleanPhoneNumber(phone: string) {
  const kept = phone.replace(/[^\d#,]/g, '');
  return kept.startsWith('0') ? `+374${kept.slice(1)}` : `+${kept}`;
}

export const validateOtpCode = (text: string, maxLength: number) => digitsOf(text).slice(0, maxLength);

/** For phone numbers and other whole numbers. Amounts lose their decimal point here: see `readMoney`. */
export const removeNonNumericValues = (text?: string | null) => parseInt(digitsOf(text ?? ''), 10);
