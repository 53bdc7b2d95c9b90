/*
 * Table-driven tests of four helpers: the choice of the next posting screen, the payment terms a
 * draft keeps once the server reports a price, the breadcrumb title, and the id read from a help
 * address. The helpers are called directly with small literal objects, so no screen is rendered
 * and no store is set up. The first two work on the same server reply, whose paid_info can both
 * send a person to the pay screen and change what the draft has agreed to.
 */
import type { ItemAddInfo, PaidInfo } from '@/api/endpoints/ItemAddInfo';
import { extractIdFromUrl } from '../gates/extractIdFromUrl';
import type { ItemDraft } from '@/store/itemSlice';
import { buildBreadcrumbTitle } from './categoryPath';
import { chooseNextRoute, type gatesAfter, termsOfDraft } from './nextStep';

/**
 * The step name is checked against the keys of gatesAfter at compile time, so renaming a step
 * there breaks these rows instead of leaving them untested.
 */
type Case = [after: keyof typeof gatesAfter, info: ItemAddInfo, route: string];
const company = (state: 'pending' | 'verified' | 'needs_upgrade') => ({ company_verification_info: { state } });
const paid = { paid_info: { show_message: '1' } };
const type = {};

// Rows with several conditions fix their order: company check, then payment, then ad type, with
// ItemAddScreen when nothing is left to ask. A step that is done isn't asked again: after adType
// the type is ignored, and after company or payment the company state is too. After adType a
// pending company goes on to payment, while needs_upgrade still stops it.
test.each<Case>([
  ['category', { ...company('pending'), ...paid }, 'ItemAddVerifyCompanyScreen'],
  ['category', { ...company('verified'), ...paid, type }, 'ItemAddPayScreen'],
  ['category', { ...company('verified'), type }, 'ItemAddTypeScreen'],
  ['category', {}, 'ItemAddScreen'],
  ['adType', { ...company('needs_upgrade'), ...paid }, 'ItemAddVerifyCompanyScreen'],
  ['adType', { ...company('pending'), ...paid }, 'ItemAddPayScreen'],
  ['adType', { type }, 'ItemAddScreen'],
  ['company', { ...company('needs_upgrade'), type }, 'ItemAddTypeScreen'],
  ['payment', { ...company('needs_upgrade'), ...paid }, 'ItemAddScreen'],
])('after the %s, %j leads to %s', (after, info, route) => {
  expect(chooseNextRoute(info, after)).toBe(route);
});

const fromWallet = { purchaseMethod: 1, adPrice: 500 } as const;
const fromBundle = { purchaseMethod: 2, adPrice: 0 } as const;
const agreed = { isAgreed: true };
/**
 * The rows add show_message where they need it. With it, the draft's own choice of wallet or
 * bundle stands; without it, a wallet draft loses its terms and only the agreement is left.
 */
const withBundle = { paid: 1, cost: 500, bundle: { available: '2' } };

// Agreement survives an equal or lower price (500 to 300) but not a higher one (500 to 900, or no
// price to 500). A used-up bundle counts as a rise too, from 0 to the wallet price of 500. Note
// that toEqual ignores keys whose value is undefined, so a row that expects only the agreement
// also passes if the other terms are present but undefined.
test.each<[string, ItemDraft, PaidInfo | undefined, object]>([
  ['of the same price', fromWallet, { paid: 1, cost: 500 }, { ...agreed, ...fromWallet }],
  ['that is cheaper now', fromWallet, { paid: 1, cost: 300 }, { ...agreed, ...fromWallet, adPrice: 300 }],
  ['that is dearer now', fromWallet, { paid: '1', cost: 900 }, { isAgreed: false, purchaseMethod: 1, adPrice: 900 }],
  ['that was free', {}, { paid: 1, cost: 500 }, { isAgreed: false, ...fromWallet }],
  ['that is free now', fromWallet, { paid: 0, cost: 500 }, agreed],
  ['without terms', fromBundle, undefined, agreed],
  ['in a bundle', fromBundle, { ...withBundle, show_message: 1 }, { ...agreed, ...fromBundle }],
  ['from the wallet, despite a bundle', fromWallet, { ...withBundle, show_message: 1 }, { ...agreed, ...fromWallet }],
  ['that the server takes from a bundle', fromWallet, withBundle, agreed],
  ['in a used-up bundle', fromBundle, { paid: 1, cost: 500, bundle: {} }, { isAgreed: false, ...fromWallet }],
])('how a draft is paid for: a place %s', (_, draft, paid_info, expected) => {
  expect(termsOfDraft(draft, { paid_info })).toEqual(expected);
});

/**
 * A route without params, which the title must skip without failing.
 */
const root = { params: undefined };
const first = { params: { navigationTitle: 'Vehicles' } };
const second = { params: { navigationTitle: 'Parts' } };
const third = { params: { navigationTitle: 'Car parts' } };

test('a breadcrumb title has the first crumb and the last two, each once', () => {
  // The category's own title is looked up by id across the lists in categoryData: 9 is found under
  // 131, and 131 under 0.
  const titleAt = (routes: object[], categoryId: number) =>
    buildBreadcrumbTitle(
      { getState: () => ({ routes }) },
      {
        firstItem: 'Post',
        categoryId,
        categoryData: { 0: [{ id: 131, title: 'Car parts' }], 131: [{ id: 9, title: 'Tyres' }] },
      },
    );
  // The crumbs are Post, Vehicles, Parts, Car parts and Tyres; the middle ones drop out.
  expect(titleAt([root, first, second, third], 9)).toBe('Post › Car parts › Tyres');
  // Category 131 has the same title as the last route, so it is counted once and Parts moves into
  // the freed place.
  expect(titleAt([root, first, second, third], 131)).toBe('Post › Parts › Car parts');
  expect(titleAt([root], 9)).toBe('Post › Tyres');
});

// Spaces around the address, a closing slash and text after the digits are all tolerated. Zero is
// not accepted as an id, and an address without one gives undefined instead of throwing.
test.each([
  ['/help/25/', 25],
  [' https://kelvo.example/help/25 ', 25],
  ['/help/25-rules', 25],
  ['/help/rules', undefined],
  ['/help/0', undefined],
  ['//', undefined],
  [undefined, undefined],
])('the address %s names the help page %s', (url, id) => {
  expect(extractIdFromUrl(url)).toBe(id);
});
