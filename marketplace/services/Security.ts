/*
 * Covers the account settings: sessions, password, notifications, blocked users and deletion. Most
 * methods find the caller with `me` and change that account directly, while sessions are a map in
 * the state from token to account id. Deletion takes several calls: the info names the address, a
 * call with the password sends a code there, and `deleteDestroyAccount` takes the code and runs
 * `deleteAccount`. The address is worked out anew in each call by `addressOf`, so it has to stay
 * the same between sending and taking the code.
 */
import { deleteAd } from '../ads/findAd';
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account } from '../common/state';
import { day } from '../common/written';
import { sendCode, takeCode } from '../people/codes';
import { me, signedOut } from '../people/me';
import { phonesOf } from '../people/phones';
import { userCard } from '../people/userCard';
import { deletionInfo, fixedOptions, notificationOptions } from '../seed/security';

const texts = {
  signIn: ['Signing in', 'Вход', 'Մուտք'],
  account: ['Account', 'Аккаунт', 'Հաշիվ'],
  sessions: ['Where you are logged in', 'Где выполнен вход', 'Որտեղ եք մուտք գործել'],
  password: ['Change password', 'Изменить пароль', 'Փոխել գաղտնաբառը'],
  deletion: ['Delete account', 'Удалить аккаунт', 'Ջնջել հաշիվը'],
  thisDevice: ['This device', 'Это устройство', 'Այս սարքը'],
  browser: ['Browser', 'Браузер', 'Դիտարկիչ'],
  old: ['Current password', 'Текущий пароль', 'Ընթացիկ գաղտնաբառ'],
  new: ['New password', 'Новый пароль', 'Նոր գաղտնաբառ'],
  again: ['New password again', 'Новый пароль ещё раз', 'Նոր գաղտնաբառը կրկին'],
  wrong: ['Wrong password', 'Неверный пароль', 'Սխալ գաղտնաբառ'],
  short: ['At least 6 characters', 'Не менее 6 символов', 'Առնվազն 6 նիշ'],
  mismatch: ['Passwords must match', 'Пароли должны совпадать', 'Գաղտնաբառերը պետք է համընկնեն'],
  changed: ['Your password has been changed', 'Пароль изменён', 'Գաղտնաբառը փոխված է'],
  wrongCode: ['Wrong code', 'Неверный код', 'Սխալ կոդ'],
} satisfies Record<string, Texts>;

/** Where the codes for deleting the account are sent. */
const addressOf = (account: Account) => account.email ?? phonesOf(account)[0];

/**
 * The Armenian sentence needs a noun after the address, so it says 'address' for an email and
 * 'number' for a phone, told apart by the @.
 */
const codeSentTo = (address: string): Texts => [
  `We sent a code of 6 digits to ${address}. Type it to delete your account.`,
  `Мы отправили код из 6 цифр на ${address}. Введите его, чтобы удалить аккаунт.`,
  `Մենք 6-նիշանոց կոդ ենք ուղարկել ${address} ${address.includes('@') ? 'հասցեին' : 'համարին'}։ Մուտքագրեք այն հաշիվը ջնջելու համար։`,
];

/**
 * Checks all three fields before answering, so several errors can come back at once: a right old
 * password with 'abc' and 'abcd' reports both the length and the mismatch. Nothing is stored
 * unless all checks pass.
 */
function changePassword(call: Call, account: Account) {
  const { old, password, again } = call.body;
  const wrong = (name: keyof typeof texts, message: Texts) => ({
    label: call.say(texts[name]),
    message: call.say(message),
  });
  // Spreading false adds no key, so only failed checks appear. For an account without a password
  // the form has no `old` field, and undefined on both sides counts as a match.
  const errors = {
    ...(old !== account.password && { old: wrong('old', texts.wrong) }),
    ...(String(password ?? '').length < 6 && { password: wrong('new', texts.short) }),
    ...(password !== again && { again: wrong('again', texts.mismatch) }),
  };
  if (Object.keys(errors).length) return { errors };
  account.password = String(password);
  return { success_message: call.say(texts.changed) };
}

/** Deletes an account and its ads. Others still see its name in conversations and reviews. */
function deleteAccount(call: Call, account: Account) {
  const { state } = call;
  // Copies the ads of both maps into an array first, so the loop doesn't depend on what `deleteAd`
  // does to the maps.
  for (const ad of [...state.ads.values(), ...state.ownAds.values()])
    if (ad.sellerId === account.id) deleteAd(call, ad.id);
  // Ends the sessions on all devices, including the one that made this call. Deleting from a Map
  // while looping over it is allowed in JavaScript and skips no other entry.
  for (const [token, id] of state.sessions) if (id === account.id) state.sessions.delete(token);
  // Others' ads and pages no longer count this person among those who saved them.
  account.saved = { ads: [], searches: [], users: [] };
  account.isDeleted = true;
  account.homepageUntil = undefined;
  // Removes the ways to reach the account but not its name, and the account stays in
  // `state.accounts`, where conversations and reviews look it up.
  Object.assign(account, { email: undefined, password: undefined, contacts: [] });
}

/** The part of the service User about sessions, passwords, notifications, blocked users and account deletion. */
export const Security: Service = {
  // The labels in the caller's language are the keys, and the fixed names that tell the entries
  // apart are the values.
  getUserAccountMenu: ({ say }) => ({
    [say(texts.signIn)]: { [say(texts.sessions)]: 'user_sessions', [say(texts.password)]: 'change_pwd' },
    [say(texts.account)]: { [say(texts.deletion)]: 'deactivate_account' },
  }),

  getActiveSessionList(call) {
    const { state, token, userId, say } = call;
    // A session without a known device gets the current time, which a time from the device
    // overrides. The sort puts the caller's own session first, as it alone gives 1 in the
    // subtraction, and then the most recent ones.
    const sessions = [...state.sessions]
      .filter(([, id]) => id === userId)
      .map(([id]) => ({ id, time: Date.now(), ...state.devices.get(id) }))
      .sort((a, b) => Number(b.id === token) - Number(a.id === token) || b.time - a.time);
    // Times are kept in milliseconds here, but `day` is given seconds, hence the division.
    return {
      list: sessions.map(({ id, device, app, place, ip, time }) => ({
        id,
        user_id: userId,
        device: device || say(texts.browser),
        name: app ?? 'Kelvo',
        extra: say(place ?? ['Yerevan', 'Ереван', 'Երևան']),
        ip: ip ?? '127.0.0.1',
        date: day(call, time / 1000),
        this_device: id === token ? say(texts.thisDevice) : '',
        token: id,
      })),
    };
  },

  logoutSession(call) {
    const { sessions } = call.state;
    // A token of another account is refused, while one that no longer exists counts as success,
    // since the session is gone either way.
    const ended = text(call, 'token');
    // The session may have ended since the list was loaded.
    if (sessions.has(ended) && sessions.get(ended) !== call.userId) return { ok: 0 };
    sessions.delete(ended);
    return { ok: 1 };
  },

  getChangePasswordForm(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    // One method serves both steps: a body with `_form_action` is a submitted form, and without it
    // the form itself is returned.
    if ('_form_action' in call.body) return changePassword(call, account);
    const row = (name: string, title: Texts) => ({ name, type: 'password', placeholder: call.say(title) });
    return {
      form: {
        sectionOrder: [0],
        0: {
          // Accounts created through imID or another provider have no password yet.
          ...(account.password && { old: row('old', texts.old) }),
          password: row('password', texts.new),
          again: row('again', texts.again),
        },
      },
    };
  },

  getNotificationSettings(call) {
    const account = me(call);
    // Each row is a label, a key, the choice, and 1 if the option can't be changed. An option
    // never chosen counts as on, also for a caller who isn't signed in.
    return notificationOptions.map(({ title, options }) => ({
      title: call.say(title),
      data: options.map(([key, label]) => [
        call.say(label),
        key,
        account?.notificationChoices?.[key] ?? 1,
        fixedOptions.includes(key) ? 1 : 0,
      ]),
    }));
  },

  saveNotificationSettings(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    // Fixed options are dropped, so a call can't store a choice for them.
    const changed = Object.entries(call.body).filter(([key]) => !fixedOptions.includes(key));
    // Replaces all earlier choices instead of merging them, so an option missing from the body
    // falls back to 1 on the next read.
    account.notificationChoices = Object.fromEntries(changed.map(([key, value]) => [key, Number(value)]));
    return { ok: 1 };
  },

  getBlockedUsers(call) {
    // Ids without an account are left out instead of giving empty rows.
    const blocked = (me(call)?.blocked ?? []).flatMap((id) => call.state.accounts.get(id) ?? []);
    return {
      list: blocked.map((person) => {
        const { id, name, avatar, isBusinessUser, since } = userCard(call, person);
        return { user_id: id, name, avatar, is_business: isBusinessUser, member_since: since };
      }),
    };
  },

  unblockUser(call) {
    const account = me(call);
    if (!account) return { ok: 0, message: call.say(signedOut) };
    // Ids are compared as texts, since the call carries text. An id that isn't blocked changes
    // nothing and still answers with ok.
    account.blocked = account.blocked.filter((id) => String(id) !== text(call, 'id'));
    return { ok: 1 };
  },

  getUserDeleteAccountInfo(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    return { info: deletionInfo.map(call.say), success_message: call.say(codeSentTo(addressOf(account))) };
  },

  sendDeleteAccountConfirmCode(call) {
    const account = me(call);
    if (!account?.password || account.password !== text(call, 'password')) return { error_msg: call.say(texts.wrong) };
    sendCode(call, addressOf(account));
    return { success: 1 };
  },

  resendDeleteAccountConfirmCode(call) {
    const account = me(call);
    if (!account?.password || account.password !== text(call, 'password')) return { message: call.say(texts.wrong) };
    // Sends a code just like the method above, but also passes on what `sendCode` returns.
    return { hash: sendCode(call, addressOf(account)) };
  },

  deleteDestroyAccount(call) {
    const account = me(call);
    // The code is checked against the address while the account still has it, as `deleteAccount`
    // clears the email and the contacts.
    if (!account || !takeCode(call, addressOf(account), text(call, 'code')))
      return { error_msg: call.say(texts.wrongCode) };
    deleteAccount(call, account);
    return { success: 1 };
  },
};
