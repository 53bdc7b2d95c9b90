import { myItemsApi } from '@/api/endpoints/myItems';
import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import { AdTypeEnum } from '@/common/enums';
import { store } from '@/store/store';
import { type FilledForm, valueParts } from '../submitParts';
import { isSame } from './attributes';
import { readPhotos, readValues } from './readDefinition';

/**
 * The filled-in values as one string, to compare. Without the map point, which follows from the address, and the type
 * of ad, which was chosen before the form. Browsers send line breaks as CR LF.
 */
const contentOf = (form: FilledForm) =>
  valueParts(form)
    .filter(([name, value]) => name !== 'geo' && name !== 'ad_type' && value && value !== '0')
    .map(String)
    .sort()
    .join('\n')
    .replaceAll('\r\n', '\n');

/**
 * Whether the server already has this draft: one with the same content, and more drafts than `before`. Otherwise, the
 * one with the same content is another ad.
 */
export async function isAmongDrafts(filled: FilledForm, before: number): Promise<{ data?: boolean; error?: unknown }> {
  const { data, error } = await store.dispatch(reloadQuery(myItemsApi.endpoints.getDraftItems, { pg: 1 }));
  if (error) return { error };
  if (!(Number(data?.adCounts?.draft) > before)) return { data: false };
  for (const { id, title } of data?.list ?? []) {
    if (id === undefined || !isSame(title, filled.values.title)) continue;
    const { getItemEditInfo } = postingApi.endpoints;
    const { data: info } = await store.dispatch(reloadQuery(getItemEditInfo, { id, mode: AdTypeEnum.DRAFT }));
    if (!info || readPhotos(info).length !== filled.photos.length) continue;
    // The server's form also has rows for what people chose before this one, such as the condition of a phone.
    const values = Object.fromEntries(Object.entries(readValues(info)).filter(([name]) => name in filled.values));
    if (contentOf({ ...filled, values }) === contentOf(filled)) return { data: true };
  }
  return { data: false };
}
