import type { IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { idOf } from './filterRules';

export type Choices = (IdPair | Id)[];

/** A lone value counts as a list of one. */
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

/** All that the given groups offer: the models of brands, or the generations of models. */
export const getOfferedIds = (groups: Id[], offers: Record<string, IdPair[]>): Id[] =>
  groups.flatMap((group) => offers[group] ?? []).map(idOf);

/** The choices without the lost ones; undefined when all of them stay. */
export function pruneChoices(stored: unknown, lost: Id[]): Choices | undefined {
  if (!Array.isArray(stored) || !lost.length) return undefined;
  const gone = new Set(lost);
  const kept = (stored as Choices).filter((choice) => !gone.has(idOf(choice)));
  return kept.length < stored.length ? kept : undefined;
}
