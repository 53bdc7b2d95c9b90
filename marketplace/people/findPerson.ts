import type { Call } from '../common/call';

/** An account that isn't deleted, by id or by a business's short name. */
export const findPerson = ({ state }: Call, id: unknown) =>
  [...state.accounts.values()].find(
    (account) => !account.isDeleted && (account.id === Number(id) || (!!account.cname && account.cname === id)),
  );
