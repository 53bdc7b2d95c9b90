import { randomUUID } from 'node:crypto';
import { type Call, type Service, text, type Texts } from '../call';
import { adCard, pictureOf, userCard } from '../cards';
import { imidBanner } from '../seed/imidBanner';
import { settingsMenu } from '../seed/settingsMenu';
import type { Account } from '../state';

export const me = ({ state, userId }: Call) => (userId === undefined ? undefined : state.accounts.get(userId));

/** What every way of signing in answers. */
export function openSession(call: Call, account: Account) {
  const userToken = randomUUID();
  call.state.sessions.set(userToken, account.id);
  const profile = {
    id: account.id,
    email: account.email,
    name: call.say(account.name),
    avatar: pictureOf(call, account),
    account_type: account.accountType,
  };
  return { ...profile, userToken, auth: true, data: profile };
}

export function savedItems(call: Call, { saved }: Account) {
  const { ads, accounts } = call.state;
  return {
    ads: {
      list: saved.ads.flatMap((row) => {
        const ad = ads.get(Number(row.id));
        return ad ? [{ ...adCard(call, ad), user_note: row.user_note, num_new: 0 }] : [];
      }),
    },
    searches: { list: saved.searches.map((row) => ({ ...call.state.searches.get(row.id), ...row, num_new: 0 })) },
    users: {
      list: saved.users.flatMap((row) => {
        const person = accounts.get(Number(row.id));
        return person ? [{ ...userCard(call, person), user_note: row.user_note, num_new: 0 }] : [];
      }),
    },
  };
}

/** Saves with `s` 1, removes with 0, and does the other thing without it. */
const toggle = (kind: keyof Account['saved']) => (call: Call) => {
  const account = me(call);
  if (!account) return { ok: 0 };
  const id = text(call, 'id');
  const rest = account.saved[kind].filter((row) => row.id !== id);
  const isSaved = rest.length < account.saved[kind].length;
  const save = 's' in call.query ? text(call, 's') === '1' : !isSaved;
  account.saved[kind] = save ? [{ id, user_note: null }, ...rest] : rest;
  return { ok: 1 };
};

/** A record with its texts in the request's language. */
const spoken = ({ say }: Call, record: Record<string, Texts | string>) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, say(value)]));

export const User: Service = {
  logout(call) {
    if (call.token) call.state.sessions.delete(call.token);
    return { ok: 1 };
  },

  me(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    return {
      user: {
        avatar: pictureOf(call, account),
        name: call.say(account.name),
        account_type: account.accountType,
        rules_accepted: account.isRulesAccepted ? 1 : 0,
        banData: [],
        verification_status: account.isVerified ? { imid_verification_status: { description: 'imID' } } : [],
        isVerified: account.isVerified,
      },
      payments: { minAmount: 200, maxAmount: 100000 },
    };
  },

  getSettingsData: (call) => ({
    screen_title: call.say(['Settings', 'Настройки', 'Կարգավորումներ']),
    list: settingsMenu(call.userId !== undefined).map(({ options, ...section }) => ({
      ...spoken(call, section),
      ...(options && { options: options.map((row) => spoken(call, row)) }),
    })),
  }),

  getImidInfoBanner: ({ say, origin }) => ({
    title: say(imidBanner.title),
    description: say(imidBanner.description),
    benefits: imidBanner.benefits.map(({ icon, title }) => ({ icon, title: say(title) })),
    subtitle: say(imidBanner.subtitle),
    subtitleUrl: `${origin}/imid`,
    button: { label: say(imidBanner.button) },
  }),

  toggleSavedAd: toggle('ads'),
  toggleSavedUser: toggle('users'),
  toggleSavedSearch: toggle('searches'),
};
