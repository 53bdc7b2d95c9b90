import type { SellerCategory, SellerData, SortOrder } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';

/** How many ads the seller has, also from a text such as "12 ads". */
export function getAdCount(count: SellerData['num_ads']) {
  const [digits] = String(count ?? '').match(/\d+/) ?? [];
  return digits === undefined ? undefined : Number(digits);
}

/** The ids of the categories in which the seller has ads; undefined if none are known. */
export function getBusinessCategoryIds(categories: SellerCategory[] = []) {
  const ids = categories.flatMap(({ id, title = '' }) => {
    const [, count] = /\((\d+)\)/.exec(title) ?? [];
    const number = Math.trunc(Number(id ?? 0));
    return number > 0 && Number(count ?? 1) !== 0 ? [number] : [];
  });
  return ids.length ? ids : undefined;
}

/** Whether a search or filter is set. The order, the view and "all categories" don't count. */
export const isNarrowed = ({ srt, viewType, ...params }: Record<string, unknown>) =>
  Object.entries(params).some(
    ([name, value]) => value !== undefined && value !== null && value !== '' && !(name === 'c' && value === -1),
  );

export const getSortOptions = (order?: SortOrder) => Object.entries(order?.data ?? {});

/** The server sorts by the first option unless another is requested. */
export function getSortLabel(order: SortOrder | undefined, sort: Id) {
  const options = getSortOptions(order);
  const [label = ''] = options.find(([, value]) => value === sort) ?? options[0] ?? [];
  return label;
}

export const getDefaultSort = (order?: SortOrder): Id => order?.value ?? getSortOptions(order)[0]?.[1] ?? 0;
