import type { ItemAddAttribute, ItemAddInfo, ItemAddSection } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { idOf, isChosen, sectionOf } from './attributes';

/** The types of ad that change the form. */
export const AdKind = { Short: 1, KeepsFrequency: 3, WithoutPriceDetails: 4 } as const;

const isKind = (type: Id | undefined, kind: number) => Number(type) === kind;
export const isShort = (type: Id | undefined) => isKind(type, AdKind.Short);

/** Sections whose key contains one of these aren't shown for this type of ad. */
const leftOut = (type: Id | undefined) => {
  if (isShort(type)) return ['attr', 'carcompat'];
  return isKind(type, AdKind.WithoutPriceDetails) ? ['attrPrice'] : [];
};

/** The keys of the sections shown for this type of ad, in order. */
export const sectionKeysOf = (info: ItemAddInfo | undefined, type: Id | undefined) =>
  (info?._sectionOrder ?? []).filter(
    (key) => !key.startsWith('_') && key !== 'type' && !leftOut(type).some((part) => key.includes(part)),
  );

/** The attributes of those sections, also of rows that are hidden. */
export const laidOutAttributes = (info: ItemAddInfo | undefined, type: Id | undefined) =>
  sectionKeysOf(info, type).flatMap((key) => Object.values(sectionOf(info, key)));

/** The names of the values that are lists of choices. */
export const multiValueNamesOf = (info: ItemAddInfo | undefined, type: Id | undefined) =>
  laidOutAttributes(info, type)
    .filter(({ multivalue }) => Number(multivalue) === 1)
    .map(({ name }) => name);

/** Whether the server makes the titles in this category. */
export const isTitleHidden = (info: ItemAddInfo | undefined, type: Id | undefined) =>
  Number(info?._options?.autoTitle) === 1 && !isShort(type);

type Circumstances = { info: ItemAddInfo | undefined; type?: Id; isEdit: boolean; status: unknown };

/** Whether an attribute has a row of its own; the price row draws those of its currency and frequency. */
function hasRow({ name, hideTypeValue, hideStatusValue }: ItemAddAttribute, circumstances: Circumstances) {
  const { info, type, isEdit, status } = circumstances;
  if (name === 'currency' || name === 'price_frequency' || name.startsWith('_')) return false;
  if (name === 'code' && (isShort(type) || !(isChosen(status) ? Number(idOf(status)) === 1 : isEdit))) return false;
  if (name === 'title' && isTitleHidden(info, type)) return false;
  if (type !== undefined && hideTypeValue === type) return false;
  return hideStatusValue === undefined || status === undefined || hideStatusValue !== idOf(status);
}

export const shownAttributes = (section: ItemAddSection, circumstances: Circumstances) =>
  Object.values(section).filter((attribute) => hasRow(attribute, circumstances));
