/*
 * Tests how the sections of the person's and the company's verification find each other, and how
 * the next step is read from the settings. The sections are built from tiny rows in which only the
 * type matters.
 */
import { VerificationType } from '@/common/enums';
import { findAndMergeVerificationSections, getUserVerificationType } from './verificationRows';

const row = (type: string) => ({ name: type, type });
const imid = row(VerificationType.IMID_VERIFICATION);
const company = row(VerificationType.COMPANY_VERIFICATION);
const text = row('textfield');
const section = (...data: object[]) => ({ title: 'Title', data: data as (typeof imid)[] });

// Each case gives the members, the index asked about, the indexes already used, and the expected
// rows and partner. Rows of the asked section come first. Integer keys are read in ascending
// order, so 1 (company) precedes 3 (text). With index 1 used, the partner is the one at 2.
test.each([
  [
    'a later company joins the person',
    [section(text, imid), section(text), section(company)],
    0,
    [],
    [text, imid, company],
    2,
  ],
  ['a later person joins the company', ['Settings', section(company), section(imid)], 1, [], [company, imid], 2],
  [
    'rows by key come in their order',
    [section(imid), { title: 'T', data: { 3: text, 1: company } }],
    0,
    [],
    [imid, company, text],
    1,
  ],
  [
    'a section that was joined already is skipped',
    [section(imid), section(company), section(company)],
    0,
    [1],
    [imid, company],
    2,
  ],
])('%s', (_, sections, index, used, mergedData, otherIndex) => {
  expect(findAndMergeVerificationSections(sections, index, new Set(used))).toEqual({ mergedData, otherIndex });
});

// Always asked for index 0. Both sections need a title, the partner must be a different section,
// and a plain string such as `Settings` counts as a member without rows.
test.each([
  ['no title', [{ data: [imid] }, section(company)]],
  ['a partner without title', [section(imid), { data: [company] }]],
  ['neither of the two', [section(text), section(company)]],
  ['both in one section', [section(imid, company), section(text)]],
  ['no section at all', ['Settings', section(company)]],
])('sections stay apart: %s', (_, sections) => {
  expect(findAndMergeVerificationSections(sections, 0, new Set())).toBeUndefined();
});

// The second row has no `buttonType` and isn't consulted. Missing settings and a section without
// data both give undefined instead of throwing.
test('the service’s next step is that of the first row', () => {
  const rows = { imid_verification: { data: { 0: { ...imid, buttonType: 'activate' as const }, 1: imid } } };
  expect(getUserVerificationType(rows)).toBe('activate');
  expect([getUserVerificationType(), getUserVerificationType({ imid_verification: {} })]).toEqual([
    undefined,
    undefined,
  ]);
});
