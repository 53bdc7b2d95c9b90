import type { VinEntry } from '@/api/endpoints/posting';
import type { Id } from '@/api/replies';
import { attributesOf, changeAttributes, type FormValues, idOf, isEmpty, isSame, noChoice } from '../attributes';
import type { AdFormState } from '../createAdForm';

/** Capitals and digits without I, O and Q, which look like 1 and 0. */
export const isVinValid = (vin: string) => /^[A-HJ-NPR-Z0-9]{17}$/.test(vin);

function readEntry(entry: VinEntry) {
  if (Array.isArray(entry)) return { id: entry[0], label: entry[1] };
  const { value: id, options } = entry;
  const pairs = options?.filter((option) => Array.isArray(option) && option.length > 1);
  const label = pairs?.find(([optionId]) => optionId === id)?.[1] ?? String(id);
  return {
    id,
    label,
    data: pairs && Object.fromEntries(pairs.map(([optionId, name]) => [name, optionId] as [string, Id])),
  };
}

/** Fills the form with what the server knows of the VIN's car; the rest stays as it is. */
export function withVin(
  { info, values }: AdFormState,
  vin: string,
  reply: Record<string, VinEntry> | undefined,
): Pick<AdFormState, 'info' | 'values' | 'filledByVin' | 'lastVin'> {
  const entries = Object.entries(reply ?? {}).filter(([, entry]) => typeof entry === 'object' && entry !== null);
  const changed: FormValues = {};
  const filledByVin: string[] = [];
  // Of several attributes with one id, the last one counts.
  const attributes = attributesOf(info);
  const named = new Map<string, ReturnType<typeof readEntry>>();

  for (const [id, entry] of entries) {
    const meant = attributes.filter((attribute) => isSame(attribute.id, id));
    for (const { name } of meant) changed[name] = Array.isArray(values[name]) ? noChoice : '';
    const name = meant.at(-1)?.name;
    if (name === undefined) continue;
    const read = readEntry(entry);
    named.set(name, read);
    if (isEmpty(read.id)) continue;
    changed[name] = [read.label, read.id];
    filledByVin.push(name);
  }
  return {
    info:
      info &&
      changeAttributes(info, ({ name }) => {
        const data = named.get(name)?.data;
        return data && { data, disabled: 0 };
      }),
    values: { ...values, ...changed },
    filledByVin,
    lastVin: vin,
  };
}

/** Locks the fields whose values match what the server knows of the VIN's car; changes no value. */
export function withKnownVin(state: AdFormState, vin: string, reply: Record<string, VinEntry>): Partial<AdFormState> {
  const { filledByVin, values } = withVin(state, vin, reply);
  const isHeld = (name: string) => isSame(idOf(values[name]), idOf(state.values[name]));
  return { filledByVin: filledByVin.filter(isHeld), lastVin: vin };
}
