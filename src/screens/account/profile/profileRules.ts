import type { UserSettingsData, UserSettingsRow, UserSettingsSection } from '@/api/endpoints/UserSettingsData';
import { findAndMergeVerificationSections } from '@/screens/business/verification/verificationRows';

/** By row name. A value that has a label is stored as `[label, value]`. */
export type ProfileValues = Record<string, unknown>;

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const rowsOf = ({ data }: UserSettingsSection = {}): UserSettingsRow[] =>
  Object.values(data ?? {}).filter(isRecord);

const getSections = (settings: UserSettingsData) =>
  Object.values(settings)
    .filter(isRecord)
    .map(({ title, data }: UserSettingsSection) => ({ title, data: rowsOf({ data }) }));

/** The server's values of all rows, also of hidden ones, since saving sends them all. */
export const getProfileValues = (settings: UserSettingsData): ProfileValues =>
  Object.fromEntries(
    getSections(settings)
      .flatMap(({ data }) => data)
      .filter(({ name }) => !!name)
      .map(({ name, value, valueLabel }) => [name, isMissing(valueLabel) ? value : [valueLabel, value]]),
  );

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Adds unsaved edits to reloaded settings. If the server's value has changed too, the edit stays only if that happened
 * `elsewhere`, such as on another phone; a change made on this app's other screens wins.
 */
export const keepEdits = (
  values: ProfileValues,
  loaded: ProfileValues,
  newer: ProfileValues,
  elsewhere = false,
): ProfileValues =>
  Object.fromEntries(
    Object.entries(newer).map(([name, value]) => {
      const isEdited = name in values && !isSame(values[name], loaded[name]);
      return [name, isEdited && (elsewhere || isSame(loaded[name], value)) ? values[name] : value];
    }),
  );

const isMissing = (value: unknown) => value === undefined || value === null;

/** The rows in blocks; the verifications of the person and of the company share one. */
export function getProfileBlocks(settings: UserSettingsData): UserSettingsRow[][] {
  const sections = getSections(settings);
  const used = new Set<number>();
  return sections.flatMap(({ title, data }, index) => {
    if (!title || used.has(index)) return [];
    const merged = findAndMergeVerificationSections(sections, index, used);
    if (merged) used.add(merged.otherIndex);
    return data.length ? [merged?.mergedData ?? data] : [];
  });
}

/** A verified person's name comes from their documents and can't be changed. */
const isNameLocked = ({ profile }: UserSettingsData) =>
  !!(Object(profile?.data) as Record<number, UserSettingsRow | undefined>)[3]?.value;

/** Writes each value as JSON, so texts are in quotation marks. */
export function getProfileBody(settings: UserSettingsData, values: ProfileValues) {
  const body = new FormData();
  for (const [name, value] of Object.entries(values))
    if (name !== 'name' || !isNameLocked(settings)) body.append(name, JSON.stringify(value ?? null));
  return body;
}

/** A place by its city alone, without the region. */
export function getPlaceName(value: unknown) {
  const [label] = Array.isArray(value) ? (value as unknown[]) : [];
  return typeof label === 'string' ? (label.split(' › ')[1] ?? label) : '';
}
