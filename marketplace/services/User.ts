/*
 * Opens and ends sessions, and answers with the signed-in account, the settings menu and the imID
 * banner. A session is a random token that `openSession` maps to an account's id in
 * `state.sessions`, with the device kept under the same token in `state.devices`. The sign-in
 * service calls `openSession` once it has accepted somebody.
 */
import { randomUUID } from 'node:crypto';
import { imidBanner } from '../catalogue/imidBanner';
import { settingsMenu } from '../catalogue/settingsMenu';
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account } from '../common/state';
import { me } from '../people/me';
import { pictureOf } from '../people/userCard';

/** The device's name, or else its model. Browsers send neither. */
function deviceOf(call: Call) {
  // Somewhere in `_u`, the app's version, the device's name and its model follow each other.
  const known = text(call, '_u').split('::');
  // With `_v` 5.1, "x::5.1::My phone::M1" gives the name "My phone". If the version isn't found,
  // `indexOf` gives -1 and the slice keeps only the last part, so both the name and the model are
  // missing and the result is empty.
  const [, name, model] = known.slice(known.indexOf(text(call, '_v')));
  return name || model || '';
}

/** Starts a session, and returns the reply to a sign-in. */
export function openSession(call: Call, account: Account) {
  const userToken = randomUUID();
  call.state.sessions.set(userToken, account.id);
  call.state.devices.set(userToken, { device: deviceOf(call), time: Date.now() });
  account.isMadeUp = false;
  const profile = {
    id: account.id,
    email: account.email,
    name: call.say(account.name),
    avatar: pictureOf(call, account),
    account_type: account.accountType,
  };
  // The profile is sent twice, at the top level and under `data`; only the top level has the
  // token.
  return { ...profile, userToken, auth: true, data: profile };
}

/** A record with its texts in the request's language. */
const translate = ({ say }: Call, record: Record<string, Texts | string>) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, say(value)]));

export const User: Service = {
  logout(call) {
    if (call.token) call.state.sessions.delete(call.token);
    return { ok: 1 };
  },

  me(call) {
    const account = me(call);
    // Tells the app that nobody is signed in, instead of failing.
    if (!account) return { logout: 1 };
    return {
      user: {
        avatar: pictureOf(call, account),
        name: call.say(account.name),
        email: account.email,
        account_type: account.accountType,
        rules_accepted: account.isRulesAccepted ? 1 : 0,
        banData: [],
        verification_status: account.isVerified ? { imid_verification_status: { description: 'imID' } } : [],
        isVerified: account.isVerified,
      },
      payments: { minAmount: 200, maxAmount: 100000 },
    };
  },

  // The menu depends on whether somebody is signed in. A section's `options` are rows, not a text,
  // so they are taken out before `translate` and translated one by one.
  getSettingsData: (call) => ({
    screen_title: call.say(['Settings', 'Настройки', 'Կարգավորումներ']),
    list: settingsMenu(call.userId !== undefined).map(({ options, ...section }) => ({
      ...translate(call, section),
      ...(options && { options: options.map((row) => translate(call, row)) }),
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
};
