/*
 * Manages an account's phones, messengers and e-mail address, and whether its numbers are shown on
 * its ads. A phone that needs confirming takes two calls: the first keeps it in `pendingPhone` and
 * sends a code, the second takes the code and moves the number into `contacts`. An e-mail change
 * goes the same way through `pendingEmail`. Showing a number has two sides, the contact's own
 * `isOnAds` and the state of every single ad, so the details of a contact are worked out from
 * both.
 */
import { ContactType } from '../../src/api/endpoints/ContactsData';
import { digitsOf } from '../../src/common/phoneNumbers';
import { isShownOn, replaceOnAds, setShownOn } from '../ads/callList';
import { adsOf } from '../ads/cards';
import { type Call, number, type Service, text } from '../common/call';
import type { Account } from '../common/state';
import { sendCode, takeCode } from '../people/codes';
import { me, signedOut } from '../people/me';
import { numberOf, phonesOf, readNumber } from '../people/phones';
import { findAccount } from './SignIn';

const texts = {
  taken: ['This number is in use already', 'Этот номер уже используется', 'Այս համարն արդեն օգտագործվում է'],
  takenEmail: ['This address is in use already', 'Этот адрес уже используется', 'Այս հասցեն արդեն օգտագործվում է'],
  tooShort: ['Some digits are missing', 'Не хватает цифр', 'Թվանշաններ են պակասում'],
  wrongCode: ['Wrong code', 'Неверный код', 'Սխալ կոդ'],
  wrongPassword: ['Wrong password', 'Неверный пароль', 'Սխալ գաղտնաբառ'],
  gone: ['This contact is no longer here', 'Этого контакта больше нет', 'Այս կոնտակտն այլևս չկա'],
  section: ['Number on ads', 'Номер в объявлениях', 'Համարը հայտարարություններում'],
  seen: [
    'Buyers see this number on your ads.',
    'Покупатели видят этот номер в ваших объявлениях.',
    'Գնորդները տեսնում են այս համարը Ձեր հայտարարություններում։',
  ],
  unseen: [
    'Buyers don’t see this number on your ads.',
    'Покупатели не видят этот номер в ваших объявлениях.',
    'Գնորդները չեն տեսնում այս համարը Ձեր հայտարարություններում։',
  ],
  add: ['Add to all active ads', 'Добавить во все активные', 'Ավելացնել բոլոր ակտիվներում'],
  remove: ['Remove from all active ads', 'Убрать из всех активных', 'Հեռացնել բոլոր ակտիվներից'],
  delete: ['Delete this contact', 'Удалить этот контакт', 'Ջնջել այս կոնտակտը'],
  deleteInfo: ['The last phone number stays.', 'Последний номер телефона остаётся.', 'Վերջին հեռախոսահամարը մնում է։'],
} as const;

/**
 * Gives undefined for a signed-out call as well as for an unknown id, so callers can treat both as
 * a contact that is gone.
 */
const find = (account: Account | undefined, id: number) => account?.contacts.find((contact) => contact.id === id);

/** All ads of a person, also those that aren't on sale. */
const allAdsOf = ({ state }: Call, userId: number) =>
  [...state.ads.values(), ...state.ownAds.values()].filter(({ sellerId }) => sellerId === userId);

/** Shows a number on all active ads of the account, or removes it from all its ads. */
const setOnAds = (isOnAds: boolean) => (call: Call) => {
  // The default only gives the ad lookups a number to compare with; without an account no contact
  // is found and the call ends before them.
  const { userId = 0 } = call;
  const contact = find(me(call), number(call, 'contactId'));
  if (!contact) return { error_msg: call.say(texts.gone) };
  // The flag belongs to the contact and the loop changes the ads, so both have to be set. Removal
  // also goes through ads that aren't on sale, because otherwise they would still carry the number
  // when they become active again.
  contact.isOnAds = isOnAds;
  for (const ad of (isOnAds ? adsOf : allAdsOf)(call, userId)) setShownOn(ad, contact, isOnAds);
  return { ok: 1 };
};

/** The part of the service User that is about an account's phones, addresses and messengers. */
export const Contacts: Service = {
  getContacts(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    // Each of the types 0 to 3 gets its own list under its number, an empty one too, so the
    // receiver finds an array for everything named in `types`.
    const ofType = (type: number) => account.contacts.filter((contact) => contact.type === type);
    return {
      types: [0, 1, 2, 3],
      ...Object.fromEntries([0, 1, 2, 3].map((type) => [type, ofType(type)])),
      params: { max: 3 },
    };
  },

  getPendingVerificationPhone: ({ say }) => ({ country_list: [{ name: say(['Armenia', 'Армения', 'Հայաստան']) }] }),

  addConfirmPhoneNumber(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const [prefix, contact] = [text(call, 'prefix'), text(call, 'number')];
    const phone = numberOf({ country_code: prefix, contact });
    if (findAccount(call, phone)) return { error_msg: call.say(texts.taken) };
    // There is one pending phone for each account: asking for another number replaces the first,
    // and the code for the first can then no longer confirm it.
    account.pendingPhone = { country_code: prefix, contact };
    sendCode(call, phone);
    return { verify: true };
  },

  confirmPhoneCode(call) {
    const account = me(call);
    const pending = account?.pendingPhone;
    if (!account || !pending) return { error_msg: call.say(texts.wrongCode) };
    const phone = numberOf(pending);
    // The code is checked against the number kept on the account, not against one sent with this
    // call. After a wrong code `pendingPhone` stays, so the person can try again.
    if (!takeCode(call, phone, text(call, 'code'))) return { error_msg: call.say(texts.wrongCode) };
    // Another account may have confirmed this number in the meantime.
    if (findAccount(call, phone)) return { error_msg: call.say(texts.taken) };
    // The first number is shown on ads, as people usually add it for posting. For others, people choose.
    const isOnAds = !phonesOf(account).length;
    // `isOnAds` has to be worked out before this push. Afterwards `phonesOf` would count the new
    // number too, and even a first phone would start hidden.
    account.contacts.push({ id: Date.now(), type: ContactType.PHONE, ...pending, isOnAds });
    account.pendingPhone = undefined;
    return { ok: 1, userVerified: true, userVerifiedToAddPost: true };
  },

  getContactDetails(call) {
    const account = me(call);
    const contact = find(account, number(call, 'contactId'));
    if (!account || !contact) return { error_msg: call.say(texts.gone) };
    const isPhone = contact.type === ContactType.PHONE;
    // Skype can't be dialled, so it is shown on the seller's page only.
    const isForAds = contact.type !== ContactType.SKYPE;
    // One entry for each active ad; the list is empty if there are none, and then the contact's
    // own flag decides alone.
    const shown = adsOf(call, account.id).map((ad) => isShownOn(ad, contact));
    // One ad that shows the number is enough. With the flag off and `shown` as [true, false], this
    // is true and both buttons are visible: one ad still lacks the number and another can lose it.
    // With the flag on and no active ads, only removal is offered.
    const isOnAds = contact.isOnAds || shown.includes(true);
    const isLastPhone = isPhone && phonesOf(account).length === 1;
    // The info text also depends on `takesCalls`: a number that is set to be on ads is still
    // described as unseen while the account takes no calls.
    return {
      manage: {
        sectionTitle: call.say(texts.section),
        info: call.say(isOnAds && account.takesCalls ? texts.seen : texts.unseen),
        add_to_active_ads: {
          visible: isForAds && (!contact.isOnAds || shown.includes(false)),
          title: call.say(texts.add),
        },
        remove_from_active_ads: {
          visible: isForAds && isOnAds,
          title: call.say(texts.remove),
        },
      },
      delete_phone: {
        enabled: !isLastPhone,
        title: call.say(texts.delete),
        ...(isLastPhone && { info: call.say(texts.deleteInfo) }),
      },
    };
  },

  addPhoneToExistingAds: setOnAds(true),
  removePhoneFromExistingAds: setOnAds(false),

  deleteContact(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const deleted = find(account, number(call, 'id'));
    // An unknown id leaves `deleted` undefined, which equals no contact, so the list keeps all its
    // entries and the answer is still ok. Deleting the same contact twice does no harm.
    account.contacts = account.contacts.filter((contact) => contact !== deleted);
    // This comes after the list was filtered, so `replaceOnAds` gets an account that no longer has
    // the deleted contact.
    if (deleted) replaceOnAds(allAdsOf(call, account.id), deleted, account);
    return { ok: 1 };
  },

  saveOtherContactInfo(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const type = number(call, 'type') as ContactType;
    const contact = text(call, 'contact');
    // A Skype name is kept as it was typed and has no country code, so the length check below
    // passes it by. Everything else is split into code and number. For +374 eight digits are
    // needed: 91 12 34 has six and is refused, 91 123456 has eight and is kept. Numbers with other
    // codes aren't measured.
    const written: ReturnType<typeof readNumber> = type === ContactType.SKYPE ? { contact } : readNumber(contact);
    // An incomplete number would be shown on every ad.
    if (written.country_code === '+374' && digitsOf(written.contact).length < 8)
      return { error_msg: call.say(texts.tooShort) };
    // Only the flag of the new contact is set here; this method doesn't go through the ads.
    account.contacts.push({ id: Date.now(), type, ...written, isOnAds: true });
    return { ok: 1 };
  },

  changeEmailSendCodeWithPassword(call) {
    const account = me(call);
    // Without an account the left side is undefined, which never equals a string, so this check
    // turns away signed-out calls too, and `account` is known to exist below.
    if (account?.password !== text(call, 'password')) return { error_msg: call.say(texts.wrongPassword) };
    if (findAccount(call, text(call, 'email'))) return { error_msg: call.say(texts.takenEmail) };
    account.pendingEmail = text(call, 'email');
    sendCode(call, account.pendingEmail);
    return { success: 1 };
  },

  changeEmailSendCode(call) {
    sendCode(call, text(call, 'email'));
    return { hash: 'email' };
  },

  changeEmailVerifyCode(call) {
    const account = me(call);
    // The address comes from the account and not from the call, so a code counts only for the
    // address that the change was started with.
    const email = account?.pendingEmail;
    if (!account || !email || !takeCode(call, email, text(call, 'code')))
      return { error_msg: call.say(texts.wrongCode) };
    // In lower case, as `findAccount` compares it.
    account.email = email.toLowerCase();
    // With the pending address gone, the same request sent again is answered as a wrong code until
    // a new change is started.
    account.pendingEmail = undefined;
    return { success: 1, userVerified: account.isVerified };
  },
};
