import type { HandedOn, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { refusalOf } from '@/api/refusalOf';
import { CompanyVerificationState } from '@/common/enums';
import { withinTime } from '@/common/withinTime';
import { onceRouteChanged } from '@/routing/onceRouteChanged';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { findCopies, type ItemDraft } from '@/store/itemSlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { askForDefinition } from '../askForDefinition';
import { findPosted } from '../ending/findPosted';
import { showOutcome } from '../ending/postAd';
import { isSameStart, readDraft } from '../form/adDraft';
import { FROM_BUNDLE, FROM_WALLET, keepHandedOn } from '../handedOn';
import type { PostingStep } from '../PostingStep';

/** The screens that may come between the category and the form, in this order, and when. */
const gates = {
  company: {
    route: 'ItemAddVerifyCompanyScreen',
    isClosed: ({ company_verification_info: company }: ItemAddInfo) =>
      !!company && company.state !== CompanyVerificationState.VERIFIED,
  },
  companyUpgrade: {
    route: 'ItemAddVerifyCompanyScreen',
    isClosed: ({ company_verification_info: company }: ItemAddInfo) =>
      company?.state === CompanyVerificationState.NEEDS_UPGRADE,
  },
  payment: {
    route: 'ItemAddPayScreen',
    isClosed: ({ paid_info: terms }: ItemAddInfo) => Number(terms?.show_message) === 1,
  },
  kind: { route: 'ItemAddTypeScreen', isClosed: ({ type }: ItemAddInfo) => !!type },
} as const;

type Gate = keyof typeof gates;

/** Which of the `gates` are checked after each step. */
export const gatesAfter = {
  category: ['company', 'payment', 'kind'],
  adType: ['companyUpgrade', 'payment'],
  company: ['payment', 'kind'],
  payment: ['kind'],
  kind: [],
} as const satisfies Record<string, readonly Gate[]>;

type Step = keyof typeof gatesAfter;

export function chooseNextRoute(info: ItemAddInfo, after: Step) {
  const gate = gatesAfter[after].find((name) => gates[name].isClosed(info));
  return gate ? gates[gate].route : 'ItemAddScreen';
}

/** Continues a draft, unless it turns out to be posted: the app may have closed before the answer came. */
async function unlessPosted(navigation: Navigation, draft: ItemDraft | undefined, goOn: () => void) {
  const copies = findCopies(store.getState().item, { formId: draft?.id });
  if (!copies.length) return goOn();
  const isPosted = await withLoadingVeil(async () => ({ data: !!(await findPosted(copies)).data }));
  if (!navigation.isFocused()) return;
  if (isPosted) showOutcome(navigation, copies[0].formId, {});
  else goOn();
}

/**
 * Opens the next screen that the server asks for, otherwise the form. If the user has made the same choices as for the
 * stored draft, the form continues that draft.
 */
export function openNextStep(
  navigation: Navigation,
  step: PostingStep,
  data: ItemAddInfo,
  after: Step,
  open: typeof openRoute = openRoute,
) {
  const name = step.draft ? 'ItemAddScreen' : chooseNextRoute(data, after);
  const kept = name === 'ItemAddScreen' ? readDraft() : undefined;
  const draft = step.draft || isSameStart(kept, step, data);
  unlessPosted(navigation, draft ? kept : undefined, () => open(navigation, name, { ...step, data, draft }));
}

/** Loads the form's definition, keeps what earlier steps have added to it, and opens the next screen. */
export async function askForNextStep(
  navigation: Navigation,
  step: PostingStep,
  { after, handedOn }: { after: Step; handedOn?: HandedOn },
) {
  const info = await withLoadingVeil(() => askForDefinition(step));
  if (info && navigation.isFocused()) openNextStep(navigation, step, keepHandedOn(info, handedOn), after);
}

/**
 * How a draft is paid for under the latest terms. `isAgreed` is false if it now costs more than people have agreed to.
 */
export function termsOfDraft({ purchaseMethod, adPrice = 0 }: ItemDraft, latest: ItemAddInfo) {
  const { paid_info: terms = {} } = latest;
  const cost = Number(terms.paid) === 1 ? Number(terms.cost) || 0 : 0;
  const hasBundle = Number(terms.bundle?.available) > 0;
  // Where people aren't asked how to pay, the server takes a new ad from the bundle.
  if (!cost || (hasBundle && !gates.payment.isClosed(latest))) return { isAgreed: true };
  if (purchaseMethod === FROM_BUNDLE && hasBundle) return { isAgreed: true, purchaseMethod, adPrice: 0 };
  return { isAgreed: cost <= adPrice, purchaseMethod: FROM_WALLET, adPrice: cost } as const;
}

/** In ms: people who continue a draft don't wait any longer for its latest terms. */
const TERMS_LIMIT = 3000;

/** Loads the latest terms of a draft; undefined if that takes too long, or people go back. */
async function askForTerms(navigation: Navigation, step: PostingStep) {
  const left = new Promise<undefined>((stop) => onceRouteChanged(() => navigation.isFocused() || stop(undefined)));
  const answer = withinTime(askForDefinition(step), TERMS_LIMIT).catch(() => undefined);
  const info = (await Promise.race([answer, left]))?.data;
  return { data: refusalOf(info) === undefined ? info : undefined };
}

/** Continues a draft. If it costs more than people have agreed to, the payment page comes first. */
export const continueDraft = (navigation: Navigation, draft: ItemDraft) =>
  unlessPosted(navigation, draft, () => openDraft(navigation, draft));

async function openDraft(navigation: Navigation, draft: ItemDraft) {
  const { categoryId = '', type, adType, adSubType } = draft;
  const step = { categoryId, type, adType, adSubType, adPrice: draft.adPrice, draft: true };
  const latest = await withLoadingVeil(() => askForTerms(navigation, step));
  if (!navigation.isFocused()) return;
  if (!latest) return openRoute(navigation, 'ItemAddScreen', step);
  const { isAgreed, purchaseMethod, adPrice } = termsOfDraft(draft, latest);
  openRoute(navigation, isAgreed || !gates.payment.isClosed(latest) ? 'ItemAddScreen' : 'ItemAddPayScreen', {
    ...step,
    adPrice,
    data: keepHandedOn(latest, { ...draft.data, purchaseMethod }),
  });
}
