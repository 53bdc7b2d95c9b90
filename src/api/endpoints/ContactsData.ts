/*
 * Types the contact entries of an account and the texts for managing them, each with a matching
 * `Shape`. The numbers in `ContactType` double as the keys of `ContactsData`, so the WhatsApp
 * entries lie under 3.
 */
import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

export const ContactType = { PHONE: 0, SKYPE: 1, VIBER: 2, WHATSAPP: 3 } as const;
export type ContactType = (typeof ContactType)[keyof typeof ContactType];

export type ContactEntry = { id: Id; country_code?: string; contact: string };

/** The contacts of each kind under its number; `types` names the kinds that the account may have. */
export type ContactsData = Partial<Record<ContactType, ContactEntry[]>> & {
  types?: ContactType[];
  params?: { max?: number };
};

type ManagementRow = { visible?: boolean; title?: string };

export type ContactDetails = {
  error_msg?: unknown;
  manage?: {
    sectionTitle?: string;
    info?: string;
    add_to_active_ads?: ManagementRow;
    remove_from_active_ads?: ManagementRow;
  };
  delete_phone?: { enabled?: boolean; title?: string; info?: string };
};

/**
 * Its keys repeat the numbers of `ContactType` by hand, so a new kind needs its own entry here
 * too.
 */
export const contactsShape: Shape<ContactsData> = { 0: [{}], 1: [{}], 2: [{}], 3: [{}], types: [], params: {} };

export const contactDetailsShape: Shape<ContactDetails> = {
  error_msg: 'any',
  manage: { add_to_active_ads: {}, remove_from_active_ads: {} },
  delete_phone: {},
};
