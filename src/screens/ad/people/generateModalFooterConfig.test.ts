/*
 * Checks which offer the dialog makes for various states of the viewer: the link, the sheet or
 * none.
 */
import { generateModalFooterConfig } from './generateModalFooterConfig';

/**
 * Only the presence of an entry counts, so one object serves for both services. Likewise, the
 * empty `imID_data` below counts as known, since an empty object is truthy.
 */
const entry = { description: 'Checked' };
const imid = { imid_verification_status: entry };
const persona = { persona_verification_status: entry };

test.each([
  ['signed out', { isAuthenticated: false, userInfo: { imID_data: {} } }, 'none'],
  ['known to the service, nothing shown yet', { userInfo: { imID_data: {}, isVerified: true } }, 'link'],
  ['known and shown, yet not verified', { userInfo: { imID_data: {}, verification_status: imid } }, 'link'],
  ['all done', { userInfo: { imID_data: {}, isVerified: true, verification_status: imid } }, 'none'],
  ['not verified at all', { userInfo: {} }, 'sheet'],
  ['verified another way only', { userInfo: { isVerified: true, verification_status: persona } }, 'sheet'],
  ['verified both ways', { userInfo: { isVerified: true, verification_status: { ...imid, ...persona } } }, 'none'],
  ['verified, as only `getUserMe` says', { userInfo: { verification_status: { ...imid, isVerified: true } } }, 'none'],
  ['verified, no entry for it', { userInfo: { isVerified: true, verification_status: imid } }, 'none'],
  [
    'an empty list in place of the entries',
    { userInfo: { isVerified: true, verification_status: [] as object } },
    'none',
  ],
])('what the dialog offers the viewer: %s', (_, given, offer) => {
  // Rows are signed in unless they say otherwise, because `given` is spread last. Comparing the
  // whole object also proves that the other flag is false.
  expect(generateModalFooterConfig({ isAuthenticated: true, ...given })).toEqual({
    showLink: offer === 'link',
    showBottomSheet: offer === 'sheet',
  });
});
