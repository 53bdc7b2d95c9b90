import type { CallListEntry } from '@/api/endpoints/ItemViewData';
import { cleanPhoneNumber } from '@/common/phoneNumbers';

/** Where a number of an ad leads: its label names the messenger, if it's for one. */
export function getCallAddress({ text, phone }: CallListEntry) {
  const label = text.toLowerCase();
  // An extension's "#" would end the address.
  const number = cleanPhoneNumber(phone).replaceAll('#', '%23');
  if (label.startsWith('viber:')) return `viber://contact?number=${number}`;
  if (label.startsWith('whatsapp:')) return `whatsapp://send?phone=${number}`;
  return `tel:${number}`;
}
