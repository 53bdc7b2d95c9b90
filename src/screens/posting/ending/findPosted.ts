import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { reloadQuery } from '@/api/reloadQuery';
import type { SentCopy } from '@/store/itemSlice';
import { store } from '@/store/store';
import { isSame } from '../form/attributes';

type Answer = { data?: boolean; error?: unknown };

const { getActiveItems, getInactiveItems, getPendingItems, getRejectedItems } = myItemsApi.endpoints;

/** Whether this ad was posted from the copy. It then has the copy's id, or is the replaced ad in the copy's category. */
const isOf =
  ({ id, category_id }: MyItemCardData) =>
  ({ dp, pp, categoryId }: SentCopy) =>
    isSame(dp, id) || (isSame(pp, id) && isSame(categoryId, category_id));

async function isIn(list: typeof getActiveItems, copies: SentCopy[]): Promise<Answer> {
  for (let pg = 1; ; pg += 1) {
    const { data, error } = await store.dispatch(reloadQuery(list, { pg }));
    if (error) return { error };
    if (data?.list?.some((ad) => copies.some(isOf(ad)))) return { data: true };
    if (Number(data?.isLastPage ?? 1)) return { data: false };
  }
}

/** Whether one of these copies has become an ad; searches all lists of the user's ads except the drafts. */
export async function findPosted(copies: SentCopy[]): Promise<Answer> {
  if (!copies.length) return { data: false };
  const lists = [getActiveItems, getPendingItems, getInactiveItems, getRejectedItems] as (typeof getActiveItems)[];
  const answers = await Promise.all(lists.map((list) => isIn(list, copies)));
  return answers.find(({ data }) => data) ?? answers.find(({ error }) => error) ?? { data: false };
}
