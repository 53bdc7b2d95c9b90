import type { Call } from '../common/call';

/** Whoever is still here, by number, or by the short name of a business. */
export const findPerson = ({ state }: Call, id: unknown) =>
  [...state.accounts.values()].find(
    (account) => !account.isDeleted && (account.id === Number(id) || (!!account.cname && account.cname === id)),
  );
