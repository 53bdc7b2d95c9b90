import type { Call } from './call';

/** By number, or by the short name in the address of a business's page. */
export const findSeller = ({ state }: Call, id: unknown) =>
  state.accounts.get(Number(id)) ?? [...state.accounts.values()].find(({ cname }) => cname && cname === String(id));
