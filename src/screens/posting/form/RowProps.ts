import type { ItemAddAttribute, ItemAddSection } from '@/api/endpoints/ItemAddInfo';

/** What the form gives to each of its rows; all else they read from the form around them. */
export type RowProps = { attribute: ItemAddAttribute; section: ItemAddSection; lastRow?: boolean };
