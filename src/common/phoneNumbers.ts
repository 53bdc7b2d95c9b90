import type { CountryOption } from './CountryOption';
import { plainDigits } from './plainDigits';

export const digitsOf = (text: string) => plainDigits(text).replace(/\D/g, '');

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
 * Fits a number into the field after the country code. If it is too long, removes the country code, then the leading 0
 * (in Russia 8). If it still doesn't fit, it stays as typed.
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

/** Begins with + or 00. */
const hasCountryCode = (text: string) => /^\D*([+＋]|00)/.test(plainDigits(text));

/**
 * All digits of a number with its country code; undefined if it fits no country. Without a +, it can be Armenian (with
 * or without the code), Russian (with 7 or 8) or American (with 1).
 */
export function readPhoneNumber(text: string): string | undefined {
  const digits = digitsOf(text)
    .replace(/^0+/, '')
    // "+374 (0)91 …"
    .replace(/^3740(?=\d{8}$)/, '374');
  if (/^(374[1-9]\d{7}|[17]\d{10})$/.test(digits)) return digits;
  // "+8 916 …" is a Russian number with a wrong code: no country has 89.
  if (hasCountryCode(text)) return /^(?!374|[17]|89)\d{9,15}$/.test(digits) ? digits : undefined;
  if (/^8\d{10}$/.test(digits)) return `7${digits.slice(1)}`;
  return /^\d{8}$/.test(digits) ? `374${digits}` : undefined;
}

/** The mask by the number of digits, for countries that have none of their own here. */
const FOREIGN_MASKS: Record<number, string> = { 10: '+8888 88-88-88', 12: '+888 888 88-88-88' };

function maskWithCode(digits: string) {
  if (digits.startsWith('374')) return '+888 88 88-88-88';
  if (/^[71]/.test(digits)) return '+8 888 888-88-88';
  return digits.length >= 13 ? '+8888 888-88888888888' : (FOREIGN_MASKS[digits.length] ?? '+8888 888-88-88');
}

/** Where the mask has no room for all digits, the text stays as it was typed. */
const layInto = (mask: string, digits: string, text: string) =>
  digits.length > mask.replace(/[^8]/g, '').length ? text : applyNumberMask(mask, digits);

/** Formats a phone number while it is typed; runs on the whole text at every change. */
export function applyPhoneNumberMask(text: string) {
  const digits = digitsOf(text);
  const number = readPhoneNumber(text);
  if (hasCountryCode(text) || (number && digits.length > 9)) {
    const withCode = number ?? digits.replace(/^00/, '');
    return layInto(maskWithCode(withCode), withCode, text);
  }
  const isLocal = digits.startsWith('0');
  if (digits.length <= 6 && !isLocal) return applyNumberMask('88-88-88', digits);
  if (digits.length < 2) return digits;
  return layInto(isLocal ? '(888) 88-88-88' : '(088) 88-88-88', digits, text);
}

/** A number to dial: a leading 0 means an Armenian one. */
export function cleanPhoneNumber(phone: string) {
  const kept = phone.replace(/[^\d#,]/g, '');
  return kept.startsWith('0') ? `+374${kept.slice(1)}` : `+${kept}`;
}

export const validateOtpCode = (text: string, maxLength: number) => digitsOf(text).slice(0, maxLength);

/** For phone numbers and other whole numbers. Amounts lose their decimal point here: see `readMoney`. */
export const removeNonNumericValues = (text?: string | null) => parseInt(digitsOf(text ?? ''), 10);
