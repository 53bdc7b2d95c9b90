import { ContactType } from '../../src/api/endpoints/ContactsData';
import type { Call } from '../common/call';
import type { Account, Ad, Contact, SentForm } from '../common/state';
import { numberOf } from '../people/phones';
import { listOf } from './adFields';
import { adsOf } from './cards';

const messengers: Partial<Record<ContactType, string>> = {
  [ContactType.SKYPE]: 'Skype: ',
  [ContactType.VIBER]: 'Viber: ',
  [ContactType.WHATSAPP]: 'WhatsApp: ',
};

/** A contact as people read it; Armenian numbers in national form: "091 23-45-67". */
const write = ({ country_code: code, contact }: Contact) =>
  code === '+374' ? `0${contact}` : [code, contact].filter(Boolean).join(' ');

/** The contacts that ads can show. Skype is left out, as the ad's call button dials a number. */
const numbersOf = ({ contacts }: Account) => contacts.filter(({ type }) => type !== ContactType.SKYPE);

/** Whether an ad shows a contact. If its seller was never asked to choose, `isOnAds` decides. */
export const isShownOn = ({ form: { values } }: Ad, { id, isOnAds }: Contact) =>
  values['contacts[]'] ? listOf(values, 'contacts').includes(String(id)) : isOnAds;

/** Shows a number on an ad, or removes it. */
export function setShownOn(ad: Ad, { id }: Contact, isShown: boolean) {
  const { values } = ad.form;
  if (!values['contacts[]']) return;
  const others = listOf(values, 'contacts').filter((other) => other !== String(id));
  ad.form = { ...ad.form, values: { ...values, 'contacts[]': isShown ? [...others, String(id)] : others } };
}

/** Shows another number on the ads that showed only a deleted contact: otherwise nobody could call about them. */
export function replaceOnAds(ads: Ad[], deleted: Contact, seller: Account) {
  const next = seller.contacts.find(({ type }) => type === ContactType.PHONE);
  const isLeft = (ad: Ad) => isShownOn(ad, deleted) && !numbersOf(seller).some((contact) => isShownOn(ad, contact));
  const left = ads.filter(isLeft);
  if (!next || !left.length) return;
  for (const ad of left) setShownOn(ad, next, true);
  // Ads without `contacts[]` show the contacts with `isOnAds`.
  if (left.some(isLeft)) next.isOnAds = true;
}

/** The contacts on `ad`, or else on the seller's page; undefined if there are none or the seller takes no calls. */
export function callList(call: Call, seller: Account, ad?: Ad) {
  const ads = ad ? [] : adsOf(call, seller.id);
  const shown = ad
    ? numbersOf(seller).filter((contact) => isShownOn(ad, contact))
    : seller.contacts.filter((contact) => contact.isOnAds || ads.some((one) => isShownOn(one, contact)));
  if (!seller.takesCalls || !shown.length) return undefined;
  return shown.map((contact) => ({
    text: `${messengers[contact.type] ?? ''}${write(contact)}`,
    phone: numberOf(contact),
    is_number_masked: !!contact.isMasked,
  }));
}

/** The form row in which sellers tick the numbers that an ad shows; `sent` has the ones ticked before. */
export function contactsField(seller: Account, sent?: SentForm) {
  const numbers = numbersOf(seller);
  const chosen = sent?.values['contacts[]'] && listOf(sent.values, 'contacts');
  const left = numbers.filter(({ id }) => chosen?.includes(String(id)));
  const onAds = numbers.filter(({ isOnAds }) => isOnAds);
  // The numbers ticked by default. If none were, people could miss that the ad shows no number.
  const proposed = onAds.length || (sent && !chosen) ? onAds : numbers.slice(0, 1);
  const ticked = left.length || chosen?.length === 0 ? left : proposed;
  // The seller has no numbers yet: the ad will show those added later.
  if (!numbers.length) return { type: 'hidden', value: 'all' };
  return {
    type: 'contacts',
    multivalue: 1,
    data: Object.fromEntries(numbers.map((contact) => [contact.id, { type: contact.type, value: write(contact) }])),
    value: ticked.map(({ id }) => String(id)),
  };
}
