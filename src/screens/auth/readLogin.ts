import { plainDigits } from '@/common/plainDigits';

/**
 * A login without what hides in copied texts. An iPhone's contacts put marks around a number that nobody sees, and
 * blanks and hyphens of their own into it.
 */
export function readLogin(typed: string) {
  const login = typed.replace(/\p{Cf}/gu, '');
  if (login.includes('@')) return login;
  return plainDigits(login)
    .replace(/[\u00a0\u202f]/g, ' ')
    .replace(/[\u2010-\u2013]/g, '-');
}
