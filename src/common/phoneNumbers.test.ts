/*
 * Checks how phone numbers look while they are typed, which number is read from them, and how they
 * are dialled. Several tests feed a text both whole, as if pasted, and sign by sign, where each
 * step formats the result of the step before. This shows whether separators that a mask has
 * already set disturb the digits that follow.
 */
import {
  applyNumberMask,
  applyPhoneNumberMask,
  cleanPhoneNumber,
  digitsOf,
  fitBehindCode,
  readPhoneNumber,
  removeNonNumericValues,
} from './phoneNumbers';

// A separator appears only once a digit follows, so "374" gives no space behind it. The sign at
// the very start comes even without digits, as "(" does, and digits beyond the mask are dropped,
// like the 7 in the fifth row.
test.each([
  ['+888 88 88-88-88', '374 12 34 56 78', '+374 12 34-56-78'],
  ['+888 88 88-88-88', '374', '+374'],
  ['(888) 88-88-88', '', '('],
  ['88-888-8888-8888-888-888', '01 123 4', '01-123-4'],
  ['88-88-88', '12 34 56 7', '12-34-56'],
  ['88-88-88', '12', '12'],
])('the mask %s makes of "%s" "%s"', (mask, text, result) => {
  expect(applyNumberMask(mask, text)).toBe(result);
});

const masks = { '+374': '88 88-88-88', '+7': '888 888-88-88' };

// Prefixes go only while there are more digits than places: "+374 (091) 12-34-56" has 12 for 8,
// loses 374, and with 9 left also the 0. Behind +7 a leading 8 goes instead, so "0916 123-45-67"
// stays as typed.
test.each([
  ['+374', '91123456', '91 12-34-56'],
  ['+374', '091 12 34 56', '91 12-34-56'],
  ['+374', '+37491123456', '91 12-34-56'],
  ['+374', '00374 91 123456', '91 12-34-56'],
  ['+374', '+374 (091) 12-34-56', '91 12-34-56'],
  ['+374', '٠٩١ ۱۲ ۳۴ ５６', '91 12-34-56'],
  ['+374', '911234567', '911234567'],
  ['+374', '+79161234567', '+79161234567'],
  ['+7', '8 916 123-45-67', '916 123-45-67'],
  ['+7', '+7 916 123-45-67', '916 123-45-67'],
  ['+7', '0916 123-45-67', '0916 123-45-67'],
] as const)('behind %s "%s" becomes "%s", pasted and digit by digit', (countryCode, typed, shown) => {
  const country = { countryCode, mask: masks[countryCode] };
  expect(fitBehindCode(country, typed)).toBe(shown);
  const digitByDigit = [...typed].reduce((text, sign) => fitBehindCode(country, text + sign), '');
  // Only digits are compared: typed sign by sign, "911234567" ends as "91 12-34-567", because the
  // separators were set before the ninth digit came.
  expect(digitByDigit.replace(/\D/g, '')).toBe(shown.replace(/\D/g, ''));
});

// Without a leading 0, six digits show as "12-34-56", and the seventh turns them into "(012)
// 34-56-7". "00" counts as a + with nothing behind it yet.
test.each([
  ['+3741', '+374 1'],
  ['+374 100', '+374 10 0'],
  ['+374 12 34 56 78', '+374 12 34-56-78'],
  ['+7 123 456 78 90', '+7 123 456-78-90'],
  ['+1 234 567 89 01', '+1 234 567-89-01'],
  ['+4412345678', '+4412 34-56-78'],
  ['+441234567890', '+441 234 56-78-90'],
  ['+4412345678901', '+4412 345-678901'],
  ['+49123', '+4912 3'],
  ['123 456', '12-34-56'],
  ['123 456 7', '(012) 34-56-7'],
  ['012 345 678', '(012) 34-56-78'],
  ['00', '+'],
  ['(', ''],
  ['0', '0'],
])('the typed number "%s" shows as "%s"', (typed, shown) => {
  expect(applyPhoneNumberMask(typed)).toBe(shown);
});

// Without a +, the eight digits "92 10 79 19" get 374 in front. With a + they are too few, as
// other countries' numbers need 9 to 15.
test.each([
  ['374 92 10-79-19', '+374 92 10-79-19', '37492107919'],
  ['00374 92 10 79 19', '+374 92 10-79-19', '37492107919'],
  ['\u202a+374 (0)92 107919\u202c', '+374 92 10-79-19', '37492107919'],
  ['+374 10 12 34 56', '+374 10 12-34-56', '37410123456'],
  ['۰۰۳۷۴ ۱۰ ۱۲ ۳۴ ۵۶', '+374 10 12-34-56', '37410123456'],
  ['92 10 79 19', '(092) 10-79-19', '37492107919'],
  ['8 916 123 45 67', '+7 916 123-45-67', '79161234567'],
  ['7 916 123 45 67', '+7 916 123-45-67', '79161234567'],
  ['+49 30 123456', '+4930 12-34-56', '4930123456'],
  ['092 10 79 1', '(092) 10-79-1', undefined],
  ['+374 92 10-79-1', '+374 92 10-79-1', undefined],
  ['+374 92 10-79-191', '+374 92 10-79-191', undefined],
  ['+92 10 79 19', '+9210 791-9', undefined],
  ['+8 916 123 45 67', '+8916 123-45-67', undefined],
])('"%s" shows as "%s", pasted and typed, and means %s', (written, shown, number) => {
  const typed = [...written].reduce((text, sign) => applyPhoneNumberMask(text + sign), '');
  expect([applyPhoneNumberMask(written), typed]).toEqual([shown, shown]);
  expect([written, shown].map(readPhoneNumber)).toEqual([number, number]);
});

test.each(['092 10 79 191', '92 10 79 191', '092 10-79-19, 091 22-33-44'])(
  '"%s" fits no country, and keeps its digits',
  (written) => {
    const typed = [...written].reduce((text, sign) => applyPhoneNumberMask(text + sign), '');
    for (const shown of [applyPhoneNumberMask(written), typed]) {
      // Typing "92 10 79 191" brings a 0 in front at the seventh digit; pasted whole, it has nine
      // digits, fits no mask and gets none.
      expect(digitsOf(shown)).toMatch(new RegExp(`^0?${digitsOf(written)}$`));
      expect(readPhoneNumber(shown)).toBeUndefined();
    }
  },
);

// The comma and # are kept, while brackets, spaces and hyphens go.
test.each([
  ['(012) 34-56-78', '+37412345678'],
  ['+374 12 34-56-78', '+37412345678'],
  ['010 12-34-56, #7', '+37410123456,#7'],
])('"%s" is dialled as %s', (phone, dialled) => {
  expect(cleanPhoneNumber(phone)).toBe(dialled);
});

test('digits make a whole number; a text without any makes none', () => {
  expect([removeNonNumericValues('8 (010) 5'), removeNonNumericValues('-'), removeNonNumericValues()]).toEqual([
    80105,
    NaN,
    NaN,
  ]);
});
