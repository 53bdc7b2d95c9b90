import type { CallListEntry } from '@/api/endpoints/ItemViewData';
import { cleanPhoneNumber } from '@/common/phoneNumbers';

/** The link for a phone number of an ad; the label names the messenger, if the number is for one. */
export function getCallAddress({ text, phone }: CallListEntry) {
  const label = text.toLowerCase();
  // A "#" in an extension would cut off the rest of the link.
  const number = cleanPhoneNumber(phone).replaceAll('#', '%23');
  if (label.startsWith('viber:')) return `viber://contact?number=${number}`;
  if (label.startsWith('whatsapp:')) return `whatsapp://send?phone=${number}`;
  return `tel:${number}`;
}
