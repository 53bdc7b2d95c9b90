import { withChildren } from '../catalogue/categories';
import type { Account } from '../common/state';

/** The bundle that pays in a category: the first to expire, if possible of those with enough left. */
export function findBundle(
  account: Pick<Account, 'bundles'> | undefined,
  categoryId: number,
  use: 'postings' | 'republishes' | 'renewals',
  times = 1,
) {
  const valid = (account?.bundles ?? [])
    .filter((bundle) => bundle.expires > Date.now() && bundle[use].from > 0)
    .filter((bundle) => withChildren(bundle.categoryId).includes(categoryId))
    .sort((a, b) => a.expires - b.expires);
  const findWith = (least: number) => valid.find((one) => one[use].available >= least);
  const bundle = findWith(times) ?? findWith(1) ?? valid[0];
  return bundle && { uses: bundle[use], expirationDate: Math.floor(bundle.expires / 1000) };
}
