import type { ItemAddAttribute, ItemAddInfo, ItemAddSection, OptionData } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { isRecord } from '@/common/isRecord';
import { normalizeRowData } from '@/common/options';

/** The values of the form, by the names of their attributes. */
export type FormValues = Record<string, unknown>;

/** A choice from a list. Nothing chosen is a pair with an empty id. */
export type Choice = [label: string | undefined, id: Id];

export const noChoice: Choice = ['', ''];

const isAttribute = (member: unknown): member is ItemAddAttribute =>
  isRecord(member) && typeof member.name === 'string' && typeof member.type === 'string';

export const sectionOf = (info: ItemAddInfo | undefined, key: string): ItemAddSection => {
  const section = info?.[key];
  return isRecord(section)
    ? Object.fromEntries(
        Object.entries(section).filter((member): member is [string, ItemAddAttribute] => isAttribute(member[1])),
      )
    : {};
};

/** Every attribute in the form's definition, also of sections that aren't shown. */
export const attributesOf = (info: ItemAddInfo | undefined) =>
  Object.keys(info ?? {})
    .filter((key) => !key.startsWith('_'))
    .flatMap((key) => Object.values(sectionOf(info, key)));

/** Changes some attributes in the form's definition. All others stay the same objects, so their rows don't redraw. */
export function changeAttributes(
  info: ItemAddInfo,
  change: (attribute: ItemAddAttribute) => Partial<ItemAddAttribute> | undefined,
): ItemAddInfo {
  const sections = Object.keys(info)
    .filter((key) => !key.startsWith('_'))
    .flatMap((key) => {
      const changes = Object.entries(sectionOf(info, key)).flatMap(([name, attribute]) => {
        const changed = change(attribute);
        return changed ? [[name, { ...attribute, ...changed }]] : [];
      });
      return changes.length ? [[key, { ...(info[key] as object), ...Object.fromEntries(changes) }]] : [];
    });
  return sections.length ? { ...info, ...Object.fromEntries(sections) } : info;
}

export const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

export const isSame = (a: unknown, b: unknown) => !isEmpty(a) && String(a) === String(b);

/** The id in a value: choices and places have it as their second element. */
export const idOf = (value: unknown) => (Array.isArray(value) ? value[1] : value) as Id | undefined;

/** The chosen label; a bare id has none. */
export const labelOf = (value: unknown) => (Array.isArray(value) && !isEmpty(value[0]) ? String(value[0]) : undefined);

export const isChosen = (value: unknown) => !isEmpty(idOf(value));

/** Options by label. Some come as records with more than an id. */
export function optionsOf({ data }: Pick<ItemAddAttribute, 'data'>): Record<string, Id> {
  const options = normalizeRowData((data ?? {}) as OptionData);
  return Object.fromEntries(
    Object.entries(options).map(([label, option]) => [label, isRecord(option) ? (option.id as Id) : option]),
  );
}

/** The label of an id; the last one if there are several. */
export const findLabel = (options: Record<string, Id>, id: unknown) =>
  Object.keys(options).findLast((label) => isSame(options[label], id));

export const choose = (attribute: Pick<ItemAddAttribute, 'data'>, id: Id | null | undefined): Choice => [
  findLabel(optionsOf(attribute), id),
  id ?? '',
];
