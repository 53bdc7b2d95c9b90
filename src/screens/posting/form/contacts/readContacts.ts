import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { askForDescription } from '../../askForDescription';
import { isUnposted } from '../../submitParts';
import { attributesOf, changeAttributes, isEmpty } from '../attributes';
import type { AdForm, AdFormState } from '../createAdForm';
import { withSoundSections } from '../openDescription';
import { readValues } from '../readDescription';

/** The server's copy of a new ad brings its own. */
const hasCopy = ({ step, dp, copied }: AdFormState) => !!copied || (!!dp && isUnposted(step));

/** Ticks stay on what still exists. If all of them are gone, those of a new ad take their place. */
function keepTicks(value: unknown, options: object, proposed: unknown) {
  const ticked = isEmpty(value) ? [] : [value].flat();
  const left = ticked.filter((key) => String(key) in options);
  return left.length || !ticked.length ? left : proposed;
}

/** Takes over the whole row: who has no number gets another one. */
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
  const answer = await form.ask('contacts', () => askForDescription(form.get().step));
  // They are being read once more.
  if (!answer) return form.get().readingContacts;
  const latest = answer.data && withSoundSections(answer.data);
  form.change((state) => ({
    ...(latest && !hasCopy(state) && withContacts(state, latest)),
    readingContacts: undefined,
  }));
}

/** Reads the person's contacts anew, quietly: until they are here, and without an answer, their row stays as it is. */
export function readContacts(form: AdForm) {
  if (!hasCopy(form.get())) form.change({ readingContacts: takeLatest(form) });
}
