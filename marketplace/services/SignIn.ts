/*
 * Answers the calls with which people sign in, register or reset a password. The longer flows take
 * several requests joined by a hash: `sendCode` returns it, `checkCode` finds what was sent, and
 * the last step deletes the entry from `state.sentCodes`. Registration also leaves a mark on that
 * entry once the code is right, and creates no account without it. Sign-ins end in `openSession`,
 * while registering and resetting a password open no session. Refusals are returned as translated
 * texts, in the shape that each reply uses.
 */
import { ContactType } from '../../src/api/endpoints/ContactsData';
import { digitsOf } from '../../src/common/phoneNumbers';
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account } from '../common/state';
import { now, yearOf } from '../common/time';
import { checkCode, sendCode } from '../people/codes';
import { phonesOf, readNumber } from '../people/phones';
import { createAccount } from '../seed/createState';
import { openSession } from './User';

const texts = {
  wrongLogin: ['Wrong login or password', 'Неверный логин или пароль', 'Սխալ մուտքանուն կամ գաղտնաբառ'],
  wrongCode: ['Wrong code', 'Неверный код', 'Սխալ կոդ'],
  taken: ['There is an account with this login', 'Такой аккаунт уже есть', 'Այդպիսի հաշիվ արդեն կա'],
  unknown: ['There is no such account', 'Такого аккаунта нет', 'Այդպիսի հաշիվ չկա'],
  expired: ['The code has expired. Start again', 'Код устарел. Начните заново', 'Կոդի ժամկետն անցել է։ Սկսեք նորից'],
  mismatch: ['Passwords must match', 'Пароли должны совпадать', 'Գաղտնաբառերը պետք է համընկնեն'],
  noToken: ['The account could not be checked', 'Аккаунт не удалось проверить', 'Հաշիվը հնարավոր չեղավ ստուգել'],
} satisfies Record<string, Texts>;

/** Tells which of the person's phones has the code, without giving away the number. */
function codeSentTo(phone: string): Texts {
  // A number that ends in 4567 is told as "67".
  const end = phone.slice(-2);
  return [
    `We sent a code to your phone number ending in ${end}`,
    `Мы отправили код на ваш номер, который заканчивается на ${end}`,
    `Կոդն ուղարկել ենք Ձեր այն համարին, որն ավարտվում է ${end}-ով`,
  ];
}

const isEmail = (login: string) => login.includes('@');

/** The account with this login: an e-mail address, or a phone number in international or national form. */
export function findAccount({ state }: Call, login: string) {
  const address = login.trim().toLowerCase();
  // Drops what is only dialled inside a country: leading zeros, or an 8 with exactly ten digits
  // after it. So 091000000 becomes 91000000, which is also how +37491000000 ends.
  const digits = digitsOf(address).replace(/^(0+|8(?=\d{10}$))/, '');
  // Phones are compared by their ending, so at least eight digits are required: without that, an
  // empty login would match the first account with a phone, since every string ends with an empty
  // one.
  return [...state.accounts.values()].find((account) =>
    isEmail(address)
      ? account.email === address
      : digits.length > 7 && phonesOf(account).some((phone) => phone.endsWith(digits)),
  );
}

/**
 * Doesn't look for an account with the same login, so callers must try `findAccount` first. A
 * login with an @ becomes the e-mail address, any other becomes the only phone contact.
 */
export function addAccount({ state }: Call, name: Texts | string, login: string, password?: string) {
  // One more than the highest id, so there must be at least one account: the maximum of nothing is
  // -Infinity.
  const id = Math.max(...state.accounts.keys()) + 1;
  const account = createAccount({
    id,
    name: typeof name === 'string' ? [name, name, name] : name,
    accountType: 0,
    picture: undefined,
    since: yearOf(now()),
    reviews: 0,
    isVerified: false,
    responseLevel: 0,
    contacts: isEmail(login) ? [] : [{ id: 1, type: ContactType.PHONE, ...readNumber(login), isOnAds: true }],
    email: isEmail(login) ? login.trim().toLowerCase() : undefined,
    password,
  });
  state.accounts.set(id, account);
  return account;
}

/** Signs in with a token from Google, Facebook or Apple; creates the account if there is none. */
function enterByProvider(call: Call, token: string, email: string) {
  if (!token) return { error_msg: call.say(texts.noToken) };
  // Without a first and a last name, the part of the e-mail address before the @ serves as the
  // name.
  const name = [text(call, 'firstName'), text(call, 'lastName')].filter(Boolean).join(' ') || email.split('@')[0];
  return openSession(call, findAccount(call, email) ?? addAccount(call, name, email));
}

/**
 * An account without a password, such as one created through a provider, never matches, not even
 * when an empty password is sent.
 */
const hasPassword = (account: Account | undefined, password: string): account is Account =>
  !!account?.password && account.password === password;

export const SignIn: Service = {
  login(call) {
    const account = findAccount(call, text(call, 'email'));
    // An unknown login and a wrong password get the same reply.
    if (!hasPassword(account, text(call, 'password'))) return { error_msg: call.say(texts.wrongLogin) };
    if (!account.hasSecondFactor) return openSession(call, account);
    // The code goes to the account's first phone. No session is opened yet: the app gets the hash
    // and the user's id for the second step, `loginWith2FACode`.
    const [phone] = phonesOf(account);
    return {
      twofactor: 1,
      hash: sendCode(call, phone),
      info: call.say(codeSentTo(phone)),
      user_id: account.id,
    };
  },

  loginWith2FACode(call) {
    const account = call.state.accounts.get(Number(text(call, 'userId')));
    // The code must have been sent to a phone of the very account that the request names, or else
    // a code for one account would open another.
    return account && phonesOf(account).includes(checkCode(call)?.to ?? '')
      ? openSession(call, account)
      : { error_msg: call.say(texts.wrongCode) };
  },

  googleLogin: (call) => enterByProvider(call, text(call, 'idToken'), text(call, 'email')),
  appleLogin: (call) => enterByProvider(call, text(call, 'idToken'), text(call, 'email')),
  fbLogin: (call) => enterByProvider(call, text(call, 'token'), 'facebook@kelvo.example'),

  registerGetInfo: ({ say }) => ({
    countryList: [
      { name: say(['Armenia', 'Армения', 'Հայաստան']), flagIcon: '🇦🇲', countryCode: '+374', mask: '88 88-88-88' },
      { name: say(['Russia', 'Россия', 'Ռուսաստան']), flagIcon: '🇷🇺', countryCode: '+7', mask: '888 888-88-88' },
      { name: say(['Georgia', 'Грузия', 'Վրաստան']), flagIcon: '🇬🇪', countryCode: '+995', mask: '888 88-88-88' },
      { name: say(['United States', 'США', 'ԱՄՆ']), flagIcon: '🇺🇸', countryCode: '+1', mask: '888 888-8888' },
    ],
  }),

  registerSendCode(call) {
    const login = text(call, 'login');
    return findAccount(call, login)
      ? { error_msg: { message: call.say(texts.taken) } }
      : { hash: sendCode(call, login) };
  },

  registerVerifyCode(call) {
    const sent = checkCode(call);
    if (!sent) return { error_msg: { message: call.say(texts.wrongCode) } };
    // Has to change the entry kept in `state.sentCodes`, since `registerSetUserInfo` looks for
    // this mark there.
    sent.isConfirmed = true;
    return { hash: text(call, 'hash') };
  },

  registerSetUserInfo(call) {
    const hash = text(call, 'hash');
    const sent = call.state.sentCodes.get(hash);
    if (!sent?.isConfirmed) return { error_msg: { message: call.say(texts.expired) } };
    // Another account may have been created with this login in the meantime.
    if (findAccount(call, sent.to)) return { error_msg: { message: call.say(texts.taken) } };
    // With the entry gone, a repeated request with this hash is told that the code has expired.
    call.state.sentCodes.delete(hash);
    // The login is taken from the entry, not from the request, so it is the one that the code was
    // sent to.
    addAccount(call, text(call, 'name'), sent.to, text(call, 'password'));
    // Not a session, which would stay unused: the app only checks that there is a token, then asks to sign in.
    return { userToken: hash };
  },

  resetPasswordSendCode(call) {
    const login = text(call, 'login');
    return findAccount(call, login) ? { hash: sendCode(call, login) } : { message: call.say(texts.unknown) };
  },

  // Leaves no mark, so `resetPasswordVerify` checks the code again itself.
  resetPasswordVerifyCode: (call) => ({ success: checkCode(call) ? 1 : 0 }),

  resetPasswordVerify(call) {
    // A failed check gives an empty login, for which `findAccount` finds nobody, and the reply is
    // that the code has expired.
    const account = findAccount(call, checkCode(call)?.to ?? '');
    if (!account) return { success: 0, message: call.say(texts.expired) };
    // Comes before the entry is deleted, so after a mismatch the same code can be sent again.
    if (text(call, 'password') !== text(call, 'confirm_password'))
      return { success: 0, message: call.say(texts.mismatch) };
    account.password = text(call, 'password');
    call.state.sentCodes.delete(text(call, 'hash'));
    return { success: 1 };
  },
};
