import type { Call } from './call';

/** A seller by number, or by the short name of a business. */
export const findPerson = ({ state }: Call, id: unknown) =>
  state.accounts.get(Number(id)) ?? [...state.accounts.values()].find(({ cname }) => !!cname && cname === id);
