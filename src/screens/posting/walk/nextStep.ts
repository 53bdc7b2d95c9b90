import type { HandedOn, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import { readAfresh } from '@/api/readAfresh';
import { CompanyVerificationState } from '@/common/enums';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { keepHandedOn } from '../handedOn';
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
} as const satisfies Record<string, readonly Gate[]>;

type Step = keyof typeof gatesAfter;

export function chooseNextRoute(info: ItemAddInfo, after: Step) {
  const gate = gatesAfter[after].find((name) => gates[name].isClosed(info));
  return gate ? gates[gate].route : 'ItemAddScreen';
}

/** Opens what the description asks for next, at last the form. */
export const openNextStep = (navigation: Navigation, step: PostingStep, data: ItemAddInfo, after: Step) =>
  openRoute(navigation, chooseNextRoute(data, after), { ...step, data });

/** Asks for the description of the form, and goes on with what the steps before have added to it. */
export async function askForNextStep(
  navigation: Navigation,
  step: PostingStep,
  { after, handedOn }: { after: Step; handedOn?: HandedOn },
) {
  const { categoryId, adType } = step;
  const about = { categoryId, ...(adType !== undefined && { adType }) };
  const info = await withLoadingVeil(() => store.dispatch(readAfresh(postingApi.endpoints.getItemAddInfo, about)));
  if (info && navigation.isFocused()) openNextStep(navigation, step, keepHandedOn(info, handedOn), after);
}
