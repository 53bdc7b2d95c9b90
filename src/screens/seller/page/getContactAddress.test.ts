/*
 * Checks which link a contact text leads to, and which texts give none.
 */
import { getContactAddress } from './getContactAddress';

// Local numbers lose their leading 0 and gain +374, while a number with its own + keeps its
// country code.
test.each([
  ['Viber: 091 23 45 67', 'viber://add?number=+37491234567'],
  ['WHATSAPP: +7 (912) 345-67-89', 'whatsapp://send?phone=+79123456789'],
  ['Skype: 091234567', 'skype:+37491234567?call'],
  ['Skype: live:ani & co?', 'skype:live%3Aani%20%26%20co%3F?call'],
  ['091-23-45-67', 'tel:+37491234567'],
  ['010 55 55 55, #12', 'tel:+37410555555,%2312'],
  [': 091234567', 'tel:+37491234567'],
  ['Office: 010555555', 'tel:+37410555555'],
  ['Telegram: ani91', undefined],
  ['Viber: ', undefined],
  ['call me', undefined],
])('%p leads to %p', (contact, address) => expect(getContactAddress(contact)).toBe(address));
