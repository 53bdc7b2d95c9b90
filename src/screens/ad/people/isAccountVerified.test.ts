/*
 * Checks that each account type is judged by its own flag.
 */
import { AccountType } from '@/common/enums';
import { isAccountVerified } from './isAccountVerified';

// The first and third cases set the flag that doesn't count for their type; the second shows that
// 1 becomes `true`.
test('a business is verified by its company data, a person by their identity', () => {
  const { BUSINESS, INDIVIDUAL, PROFESSIONAL } = AccountType;
  expect(isAccountVerified({ accountType: BUSINESS, isVerified: true })).toBe(false);
  expect(isAccountVerified({ accountType: BUSINESS, businessVerified: 1 })).toBe(true);
  expect(isAccountVerified({ accountType: PROFESSIONAL, businessVerified: true })).toBe(false);
  expect(isAccountVerified({ accountType: INDIVIDUAL, isVerified: true })).toBe(true);
});
