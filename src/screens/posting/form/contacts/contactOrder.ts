import type { AdContact } from '@/api/endpoints/ItemAddInfo';

/** Phones (0 and 4) first, then Skype, Viber and WhatsApp; other kinds aren't shown. */
const kinds = ['0', '4', '1', '2', '3'];

export const orderContacts = (contacts: Record<string, AdContact>) =>
  kinds.flatMap((kind) => Object.keys(contacts).filter((key) => String(contacts[key].type) === kind));
