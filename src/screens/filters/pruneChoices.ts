import type { IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { idOf } from './filterRules';

export type Choices = (IdPair | Id)[];

/** The stored value as a list. */
export function toChoices(stored: unknown): Choices {
  if (stored === undefined || stored === null || stored === '') return [];
  return Array.isArray(stored) ? (stored as Choices) : [stored as Id];
}

export function getRemovedIds(before: unknown, after: Choices): Id[] {
  const left = after.map(idOf);
  return toChoices(before)
    .map(idOf)
    .filter((id) => !left.includes(id));
}

/** The ids of all options that belong to the given brands or models. */
export const getOfferedIds = (groups: Id[], offers: Record<string, IdPair[]>): Id[] =>
  groups.flatMap((group) => offers[group] ?? []).map(idOf);

/** The choice without `lost` ids; undefined if nothing changes. */
export function pruneChoices(stored: unknown, lost: Id[]): Choices | undefined {
  if (!Array.isArray(stored) || !lost.length) return undefined;
  const gone = new Set(lost);
  const kept = (stored as Choices).filter((choice) => !gone.has(idOf(choice)));
  return kept.length < stored.length ? kept : undefined;
}
