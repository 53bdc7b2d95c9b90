import {
  applyNumberMask,
  applyPhoneNumberMask,
  cleanPhoneNumber,
  fitBehindCode,
  removeNonNumericValues,
} from './phoneNumbers';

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

test.each([
  ['+374', '91123456', '91 12-34-56'],
  ['+374', '091 12 34 56', '91 12-34-56'],
  ['+374', '+37491123456', '91 12-34-56'],
  ['+374', '00374 91 123456', '91 12-34-56'],
  ['+374', '+374 (091) 12-34-56', '91 12-34-56'],
  ['+374', '911234567', '911234567'],
  ['+374', '+79161234567', '+79161234567'],
  ['+7', '8 916 123-45-67', '916 123-45-67'],
  ['+7', '+7 916 123-45-67', '916 123-45-67'],
  ['+7', '0916 123-45-67', '0916 123-45-67'],
] as const)('behind %s "%s" becomes "%s", pasted and digit by digit', (countryCode, typed, shown) => {
  const country = { countryCode, mask: masks[countryCode] };
  expect(fitBehindCode(country, typed)).toBe(shown);
  const digitByDigit = [...typed].reduce((text, sign) => fitBehindCode(country, text + sign), '');
  expect(digitByDigit.replace(/\D/g, '')).toBe(shown.replace(/\D/g, ''));
});

test.each([
  ['+3741', '+374 10'],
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
