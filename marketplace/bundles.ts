import { withChildren } from './seed/categories';
import type { Account } from './state';

/** The bundle that pays for something in a category: one that has something left, if there is any. */
export function findBundle(
  account: Account | undefined,
  categoryId: number,
  use: 'postings' | 'republishes' | 'renewals',
) {
  const valid = (account?.bundles ?? [])
    .filter((bundle) => bundle.expires > Date.now() && bundle[use].from > 0)
    .filter((bundle) => withChildren(bundle.categoryId).includes(categoryId));
  const bundle = valid.find((one) => one[use].available > 0) ?? valid[0];
  return bundle && { uses: bundle[use], expirationDate: Math.floor(bundle.expires / 1000) };
}
