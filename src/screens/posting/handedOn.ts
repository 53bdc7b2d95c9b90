import type { HandedOn, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';

/** What pays for posting an ad. */
export const FROM_WALLET = 1;
export const FROM_BUNDLE = 2;

/** Copies what earlier steps of posting had added to the form's definition into the reloaded one. */
export function keepHandedOn(info: ItemAddInfo, before: HandedOn | undefined): ItemAddInfo {
  const { pp, categoryChangeNote, purchaseMethod, editId, mode } = before ?? {};
  const kept = Object.entries({ pp, categoryChangeNote, purchaseMethod, editId, mode });
  return { ...info, ...Object.fromEntries(kept.filter(([, value]) => value !== undefined)) };
}
