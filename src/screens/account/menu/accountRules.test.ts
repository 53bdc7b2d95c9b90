/*
 * Checks the account menu's rules on small hand-written data, without rendering anything. A table
 * runs through the cases of the badge, where the person's and the company's verification are
 * judged apart from each other, and two more tests cover business settings and the change of
 * account type. The objects leave out whole parts of the menu, so a missing person or company has
 * to come out as a plain answer and not as an error.
 */
import { AccountType } from '@/common/enums';
import { canChangeAccountType, hasBusinessSettings, isUserVerified } from './accountRules';

const { INDIVIDUAL, PROFESSIONAL, BUSINESS } = AccountType;

test.each([
  ['a verified person', { personalData: { isVerified: true, accountType: INDIVIDUAL } }, true],
  [
    'a business of which only the owner is verified',
    { personalData: { isVerified: true, accountType: BUSINESS } },
    false,
  ],
  [
    'a verified business',
    { personalData: { accountType: BUSINESS }, businessData: { isVerified: true, isVerifiedBadgeInvalid: false } },
    true,
  ],
  [
    'a business whose badge is no longer valid',
    { businessData: { isVerified: true, isVerifiedBadgeInvalid: true } },
    false,
  ],
  ['nobody', {}, false],
])('the badge of %s', (_, menu, isVerified) => {
  expect(isUserVerified(menu)).toBe(isVerified);
});

test('professionals have business settings even without a business page', () => {
  expect(hasBusinessSettings({ personalData: { accountType: PROFESSIONAL } })).toBe(true);
  // Mere presence of the company's data decides: an empty object is truthy, so it counts as a
  // business page.
  expect(hasBusinessSettings({ personalData: { accountType: INDIVIDUAL }, businessData: {} })).toBe(true);
  expect(hasBusinessSettings({ personalData: { accountType: INDIVIDUAL } })).toBe(false);
});

test('a business changes its type only for an offered extension with a text for the button', () => {
  const section = { key: 'account_type', upgrade_text: 'Extend' };
  const offered = { accountTypeData: { key: 'account_type', eligible_for_extension: true } };
  expect(canChangeAccountType(INDIVIDUAL, { key: 'account_type' })).toBe(true);
  expect(canChangeAccountType(BUSINESS, section, offered)).toBe(true);
  // An empty button text blocks the change even though the extension is offered.
  expect(canChangeAccountType(BUSINESS, { ...section, upgrade_text: '' }, offered)).toBe(false);
  // Without the third argument the rule falls back to an empty person, who has no offer.
  expect(canChangeAccountType(BUSINESS, section)).toBe(false);
});
