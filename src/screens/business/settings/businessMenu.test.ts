/*
 * Checks by index which row layOutGroup marks as the last of its group, for several states and
 * places of the verification row.
 */
import type { BusinessVerificationStatus } from '@/common/enums';
import { layOutGroup } from './businessMenu';

const row = (name: string, type?: BusinessVerificationStatus) => ({
  value: { name, label: name },
  info: type && { type },
});
const company = (type: BusinessVerificationStatus) => row('company_verification', type);

// The number is the expected index. With a and b before a submitted company it is 1, and -1 means
// that no row is marked.
test.each([
  ['a pending company at the end isn’t the last row', [row('a'), row('b'), company('Submitted')], 1],
  ['an approved one is the last row', [row('a'), row('b'), company('Approved')], 2],
  ['a company between rows changes nothing', [row('a'), company('Draft'), row('b')], 2],
  ['without other rows, a refused company isn’t the last one either', [company('Rejected')], -1],
])('%s', (_, list, last) => {
  expect(layOutGroup({ list }).findIndex(({ isLast }) => isLast)).toBe(last);
});
