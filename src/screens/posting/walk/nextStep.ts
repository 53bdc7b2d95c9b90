import type { HandedOn, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { refusalOf } from '@/api/refusalOf';
import { CompanyVerificationState } from '@/common/enums';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { findCopies, type ItemDraft } from '@/store/itemSlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { askForDescription } from '../askForDescription';
import { findPosted } from '../ending/findPosted';
import { showOutcome } from '../ending/postAd';
import { isBegunAgain, readDraft } from '../form/adDraft';
import { FROM_BUNDLE, keepHandedOn } from '../handedOn';
import type { PostingStep } from '../PostingStep';

/** What can stand between a category and its form, in this order. */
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

/** What is looked at after each step. */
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

/** Goes on with a draft, unless it was posted and nobody has heard of that: the app may have ended before. */
async function unlessPosted(navigation: Navigation, draft: ItemDraft | undefined, goOn: () => void) {
  const copies = findCopies(store.getState().item, { formId: draft?.id });
  if (!copies.length) return goOn();
  const isPosted = await withLoadingVeil(async () => ({ data: !!(await findPosted(copies)).data }));
  if (!navigation.isFocused()) return;
  if (isPosted) showOutcome(navigation, copies[0].formId, {});
  else goOn();
}

/** Opens what the description asks for next, at last the form. An ad that was begun before goes on as it was left. */
export function openNextStep(
  navigation: Navigation,
  step: PostingStep,
  data: ItemAddInfo,
  after: Step,
  open: typeof openRoute = openRoute,
) {
  const name = step.draft ? 'ItemAddScreen' : chooseNextRoute(data, after);
  const kept = name === 'ItemAddScreen' ? readDraft() : undefined;
  const draft = step.draft || isBegunAgain(kept, step, data);
  unlessPosted(navigation, draft ? kept : undefined, () => open(navigation, name, { ...step, data, draft }));
}

/** Asks for the description of the form, and goes on with what the steps before have added to it. */
export async function askForNextStep(
  navigation: Navigation,
  step: PostingStep,
  { after, handedOn }: { after: Step; handedOn?: HandedOn },
) {
  const info = await withLoadingVeil(() => askForDescription(step), { errorOf: refusalOf });
  if (info && navigation.isFocused()) openNextStep(navigation, step, keepHandedOn(info, handedOn), after);
}

/** Opens the form with the draft. If a bundle was to pay for it that has nothing left, its placement is paid first. */
export const goOnWithDraft = (navigation: Navigation, draft: ItemDraft) =>
  unlessPosted(navigation, draft, () => openDraft(navigation, draft));

async function openDraft(navigation: Navigation, { data, purchaseMethod, ...draft }: ItemDraft) {
  const { categoryId = '', type, adType, adSubType, adPrice, lastCategoryId } = draft;
  const step = { categoryId, type, adType, adSubType, adPrice, lastCategoryId, draft: true };
  if (purchaseMethod !== FROM_BUNDLE) return openRoute(navigation, 'ItemAddScreen', step);

  const answer = await withLoadingVeil(async () => ({ data: await askForDescription(step) }));
  if (!navigation.isFocused()) return;
  const latest = answer?.data;
  // Without the terms of today those that it had will do.
  if (!latest || refusalOf(latest)) return openRoute(navigation, 'ItemAddScreen', step);
  const { paid_info: { paid, bundle } = {} } = latest;
  const isPaid = Number(paid) === 1;
  const isUsedUp = isPaid && !(Number(bundle?.available) > 0);
  const before = { ...data, purchaseMethod: isPaid ? purchaseMethod : undefined };
  openRoute(navigation, isUsedUp ? 'ItemAddPayScreen' : 'ItemAddScreen', {
    ...step,
    data: keepHandedOn(latest, before),
  });
}
