import type { AppInitData } from '@/api/endpoints/AppInitData';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { chooseEditRoute, type EditedAd } from './chooseEditRoute';
import { type Navigation, openRoute } from './openRoute';

type GetItemAddInfo = (args: { categoryId: Id }) => PromiseLike<{ data?: ItemAddInfo; error?: unknown }>;

/**
 * Opens one of the user's ads in the posting form. If the server proposes another category, that category's questions
 * come first.
 */
export async function editAd(
  navigation: Navigation,
  ad: EditedAd,
  mode: AdTypeEnum,
  appInit: Pick<AppInitData, 'categories'> | undefined,
  getItemAddInfo: GetItemAddInfo,
) {
  const categoryId = ad.suggested_category_id;
  if (!categoryId) {
    openRoute(navigation, 'ItemAddScreen', { editId: ad.id, categoryId: ad.category_id ?? '', mode });
    return;
  }
  const form = await withLoadingVeil(() => getItemAddInfo({ categoryId }));
  // People may have gone back while this loaded.
  if (!form || !navigation.isFocused()) return;
  const { name, params } = chooseEditRoute(ad, categoryId, appInit?.categories, form);
  openRoute(navigation, name, params as never);
}
