import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { askForDefinition } from '../../askForDefinition';
import { isUnposted } from '../../submitParts';
import { attributesOf, changeAttributes, isEmpty } from '../attributes';
import type { AdForm, AdFormState } from '../createAdForm';
import { withFittingSections } from '../openDefinition';
import { readValues } from '../readDefinition';

/** Whether the form takes its contacts from the copy. */
const hasCopy = ({ step, dp, copied }: AdFormState) => !!copied || (!!dp && isUnposted(step));

/** Keeps the ticked contacts that still exist. If all of them are gone, takes those ticked by default. */
function keepTicks(value: unknown, options: object, proposed: unknown) {
  const ticked = isEmpty(value) ? [] : [value].flat();
  const left = ticked.filter((key) => String(key) in options);
  return left.length || !ticked.length ? left : proposed;
}

/** Replaces the whole row: its type depends on whether the person has a number. */
function withContacts({ info, values }: AdFormState, latest: ItemAddInfo): Partial<AdFormState> {
  const rows = attributesOf(latest);
  const name = [...attributesOf(info), ...rows].find(({ type }) => type === 'contacts')?.name;
  const row = rows.find((attribute) => attribute.name === name);
  if (!info || !row) return {};
  const proposed = readValues(latest)[row.name];
  const value = row.type === 'contacts' ? keepTicks(values[row.name], row.data ?? {}, proposed) : proposed;
  return {
    info: changeAttributes(info, (attribute) => (attribute.name === row.name ? row : undefined)),
    values: { ...values, [row.name]: value },
  };
}

async function takeLatest(form: AdForm): Promise<void> {
  const answer = await form.ask('contacts', () => askForDefinition(form.get().step));
  // A newer request is still running.
  if (!answer) return form.get().readingContacts;
  const latest = answer.data && withFittingSections(answer.data);
  form.change((state) => ({
    ...(latest && !hasCopy(state) && withContacts(state, latest)),
    readingContacts: undefined,
  }));
}

/** Reloads the user's contacts in the background. If that fails, they stay as they are. */
export function reloadContacts(form: AdForm) {
  if (!hasCopy(form.get())) form.change({ readingContacts: takeLatest(form) });
}
