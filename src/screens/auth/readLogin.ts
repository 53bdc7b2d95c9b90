import { plainDigits } from '@/common/plainDigits';

/**
 * The typed login without what comes along with copied texts: iPhone contacts put invisible marks around a number, and
 * special blanks and hyphens into it.
 */
export function readLogin(typed: string) {
  const login = typed.replace(/\p{Cf}/gu, '');
  if (login.includes('@')) return login;
  return plainDigits(login)
    .replace(/[\u00a0\u202f]/g, ' ')
    .replace(/[\u2010-\u2013]/g, '-');
}
