import type { ItemAddAttribute, ItemAddSection } from '@/api/endpoints/ItemAddInfo';

/** What the form passes to each of its rows; all else they get from `useAdForm`. */
export type RowProps = { attribute: ItemAddAttribute; section: ItemAddSection; lastRow?: boolean };
