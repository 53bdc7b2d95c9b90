import { cleanPhoneNumber } from '@/common/phoneNumbers';

// A "#" before an extension would cut off the address.
const clean = (phone: string) => cleanPhoneNumber(phone).replaceAll('#', '%23');

const hasLetters = (text: string) => /\p{L}/u.test(text);

/** The link for a seller's contact, such as "Viber: 091 23 45 67" or a number; undefined if there is none. */
export function getContactAddress(contact: string) {
  const [, kind, value] = /^(.+?): (.*)$/s.exec(contact) ?? [];
  const number = kind === undefined ? contact : value;
  const messenger = kind?.toLowerCase();
  if (messenger === 'skype' && hasLetters(value)) return `skype:${encodeURIComponent(value.trim())}?call`;
  if (!/\d/.test(number)) return undefined;

  if (messenger === 'skype') return `skype:${clean(value)}?call`;
  if (messenger === 'viber') return `viber://add?number=${clean(value)}`;
  if (messenger === 'whatsapp') return `whatsapp://send?phone=${clean(value)}`;
  return kind !== undefined && hasLetters(value) ? undefined : `tel:${clean(number)}`;
}
