import type { HandedOn, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';

/** What a paid place is paid from. */
export const FROM_WALLET = 1;
export const FROM_BUNDLE = 2;

/** A description that was asked for again, with what the steps of posting had added to the one before. */
export function keepHandedOn(info: ItemAddInfo, before: HandedOn | undefined): ItemAddInfo {
  const { pp, categoryChangeNote, purchaseMethod, editId, mode } = before ?? {};
  const kept = Object.entries({ pp, categoryChangeNote, purchaseMethod, editId, mode });
  return { ...info, ...Object.fromEntries(kept.filter(([, value]) => value !== undefined)) };
}
