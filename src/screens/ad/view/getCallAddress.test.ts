/*
 * Checks which link a phone entry gives, from its label and its number.
 */
import { getCallAddress } from './getCallAddress';

// The label picks the app and the phone field gives the number. The messenger's name counts only
// at the start of the label and before a colon, in any case.
test.each([
  ['a local number', '091 23-45-67', '091 23-45-67', 'tel:+37491234567'],
  ['a foreign one', 'Office', '+1 (818) 555-01-02', 'tel:+18185550102'],
  ['an extension', 'Office', '010 12-34-56,,7#', 'tel:+37410123456,,7%23'],
  ['Viber, however written', 'VIBER: 091 23-45-67', '091234567', 'viber://contact?number=+37491234567'],
  ['WhatsApp', 'WhatsApp: 091', '091234567', 'whatsapp://send?phone=+37491234567'],
  ['a name that only contains a messenger’s', 'Ani (viber: no)', '091234567', 'tel:+37491234567'],
])('a press on a number calls the right app: %s', (_, text, phone, address) => {
  expect(getCallAddress({ text, phone })).toBe(address);
});
