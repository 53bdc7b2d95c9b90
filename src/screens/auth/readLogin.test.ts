/*
 * Checks that copied phone numbers become plain text, while email addresses keep their visible
 * characters.
 */
import { readLogin } from './readLogin';

test.each([
  ['\u202a+374\u00a091 12\u201134\u201156\u202c', '+374 91 12-34-56'],
  ['٠٩١ ۱۲۳ ４５６', '091 123 456'],
  ['\u2068ani_5@kelvo.am\u2069', 'ani_5@kelvo.am'],
  ['անի٥@kelvo.am', 'անի٥@kelvo.am'],
])('the login "%s" is read as "%s"', (typed, login) => expect(readLogin(typed)).toBe(login));
