/*
 * Signs a person in, or confirms their signed-in account, through imID, by polling. Submitting a
 * phone number stores a request under a random correlation id in the shared state, and the two
 * result methods poll it with that id until it is ready. They share the counting and the choice of
 * the outcome, and differ in the callback that runs on confirmation. Accepting the consent
 * afterwards is what makes the account verified.
 */
import { randomUUID } from 'node:crypto';
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account } from '../common/state';
import { me, signedOut } from '../people/me';
import { addAccount, findAccount, SignIn } from './SignIn';
import { openSession } from './User';

/** The person confirms after this many polls. */
const POLLS = 3;

const CONFIRMED = 1;
const PROCESSING = 5;
const ATTACHED = 6;

const texts = {
  title: ['Phone number', 'Номер телефона', 'Հեռախոսահամար'],
  wrong: ['imID does not take this number', 'imID не принимает этот номер', 'imID-ն չի ընդունում այս համարը'],
} satisfies Record<string, Texts>;

/** The name in the person's documents. */
const officialName: Texts = ['Hayk Martirosyan', 'Айк Мартиросян', 'Հայկ Մարտիրոսյան'];

/** By the last digits of the phone number: cancelled, no imID, failed. All others are confirmed. */
const outcomes: Record<string, number> = { '02': 2, '03': 3, '04': 4 };
/**
 * Numbers ending in 03 give 3, while one ending in 15 is not in the table and falls back to
 * CONFIRMED.
 */
const getOutcome = (phone: string) => outcomes[phone.slice(-2)] ?? CONFIRMED;

const submit = (call: Call) => {
  const { phone = '', phone_prefsel: prefix = '' } = call.body as Record<string, string>;
  // A refused number gets a form error and no request, so there is nothing to poll.
  if (phone.endsWith('00')) {
    return { formData: { errors: { phone: { label: call.say(texts.title), message: call.say(texts.wrong) } } } };
  }
  const correlationId = randomUUID();
  call.state.imIDRequests.set(correlationId, { phone: `${prefix}${phone}`, polls: 0 });
  return { formData: { message: '', authResult: PROCESSING, correlationId } };
};

/** Counts the polls of a request, and returns its result once the person has answered. */
function poll(call: Call, succeed: (phone: string) => object) {
  const request = call.state.imIDRequests.get(text(call, 'corr_id'));
  // An unknown id is reported as ready with a failure, the same 4 as in the outcomes, so that the
  // app does not go on polling.
  if (!request) return { ready: true, authResult: 4 };
  request.polls += 1;
  if (request.polls < POLLS) return { ready: false };
  const authResult = getOutcome(request.phone);
  // The callback's fields are spread last, so its own authResult, such as ATTACHED, replaces
  // CONFIRMED. For other outcomes the callback does not run and no account changes.
  return { ready: true, authResult, ...(authResult === CONFIRMED && succeed(request.phone)) };
}

const profileOf = (call: Call, account: Account) => ({
  name: call.say(account.name),
  isVerified: account.isVerified,
  imID_data: { name: call.say(officialName) },
});

/** The part of the service User that is about the identity service imID. */
export const ImID: Service = {
  imIDLoginForm(call) {
    if ('phone' in call.body) return submit(call);
    const { countryList } = SignIn.registerGetInfo(call) as { countryList: unknown };
    return { formData: { 0: { phone: { data: countryList } } } };
  },

  imIDVerificationForm: submit,

  getImIDResult: (call) =>
    poll(call, (phone) => {
      // A number without an account gets a new one here, so signing in also registers.
      const account = findAccount(call, phone) ?? addAccount(call, officialName, phone);
      account.hasImID = true;
      return {
        needsConsentModal: !account.isVerified,
        user: { ...openSession(call, account), ...profileOf(call, account) },
      };
    }),

  getImIDVerificationResult: (call) =>
    poll(call, (phone) => {
      const account = me(call);
      const owner = findAccount(call, phone);
      // The number may belong to the caller or to nobody. If another account has it, nothing is
      // changed.
      if (!account || (owner && owner !== account)) return { authResult: ATTACHED };
      account.hasImID = true;
      return { needsConsentModal: !account.isVerified, user: profileOf(call, account) };
    }),

  postConsent(call) {
    const account = me(call);
    const isAccepted = call.body.action === 'accept';
    if (!account) return isAccepted ? { error: call.say(signedOut) } : { ok: 1 };
    // Must come before the profile is built, so that the reply already has the official name and
    // the verified mark.
    if (isAccepted) Object.assign(account, { isVerified: true, name: officialName });
    return { user: profileOf(call, account) };
  },
};
