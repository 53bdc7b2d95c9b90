/*
 * Looks up the proposed category in the tree and returns the first screen that still has something
 * to ask, with its parameters. Payment comes before the choice of types, and the types before the
 * form. The ad's id travels along as `pp` in all but the payment screen's own parameters, where it
 * is inside `data`.
 */
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import type { RouteParams } from './routeParams';

export type EditedAd = {
  id: Id;
  category_id?: Id;
  /** The category that the server proposes to move the ad to, with its parents. */
  suggested_category_id?: Id;
  suggested_category_sub_id?: Id;
  suggested_category_parent_id?: Id;
  category_change_note?: string;
};

type Target = {
  [Name in keyof RouteParams]: { name: Name; params: RouteParams[Name] };
}['ItemAddPayScreen' | 'ItemSelectSubTypeScreen' | 'ItemSelectTypeScreen' | 'ItemAddTypeScreen' | 'ItemAddScreen'];

/** The first step of moving an ad to the category that the server proposes. */
export function chooseEditRoute(
  ad: EditedAd,
  categoryId: Id,
  categories: CategoryTree | undefined,
  form: ItemAddInfo,
): Target {
  const { id: pp, suggested_category_sub_id: subId, category_change_note: categoryChangeNote } = ad;
  // An empty or zero sub id falls back to the parent. If both are missing, the key is "undefined",
  // which normally finds no list, and no types are offered.
  const siblings = categories?.[String(subId || ad.suggested_category_parent_id)];
  // Ids come as numbers or strings, so 2 must match '2'.
  const category = siblings?.find(({ id }) => String(id) === String(categoryId));
  const adTypes = category?.params?.ad_type;
  const subTypes = subId ? category?.params?.sub_type_id : undefined;
  const data = { ...form, categoryChangeNote, pp };

  // Both 1 and '1' count; without `paid_info` this is NaN, and the step is skipped.
  if (Number(form.paid_info?.show_message) === 1) {
    return { name: 'ItemAddPayScreen', params: { categoryId, suggestedCategorySubId: subId, data } };
  }
  if (subTypes && !adTypes) {
    const params = { categoryId, isFromPaidScreen: true, data: subTypes, categoryChangeNote, pp };
    return { name: 'ItemSelectSubTypeScreen', params };
  }
  // The sub types go along, since this screen comes before their choice.
  if (adTypes) {
    return { name: 'ItemSelectTypeScreen', params: { categoryId, data: adTypes, categoryChangeNote, subTypes, pp } };
  }
  return { name: form.type ? 'ItemAddTypeScreen' : 'ItemAddScreen', params: { categoryId, data } };
}
