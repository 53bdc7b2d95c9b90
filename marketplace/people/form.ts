import { type FormRow, FormRowType, type FormSchema } from '../../src/api/endpoints/FormSchema';
import { readAmount } from '../../src/common/readAmount';
import { findHouse } from '../catalogue/addresses';
import type { Call, Texts } from '../common/call';
import { isPicture, keepUpload, noPicture } from '../common/keepUpload';
import type { Values } from '../common/state';
import { photo } from '../common/written';

/** A row of a form, its texts in three languages. */
export type Field = Omit<FormRow, 'label' | 'description' | 'data'> & {
  label?: Texts;
  description?: Texts;
  data?: readonly (readonly [label: Texts | string, value: number])[];
  isNeeded?: boolean;
  /** The value must be a number. */
  isAmount?: boolean;
  /** The exact number of digits; people may type spaces between them. */
  digits?: number;
};

export type Section = { title?: Texts; description?: Texts; fields: Field[] };

const pictures: string[] = [FormRowType.Asset, FormRowType.AssetLogo, FormRowType.AssetCover, FormRowType.Document];
const numbers: string[] = [FormRowType.Dropdown, FormRowType.Checkbox, FormRowType.Switch];

function valueOf(call: Call, { name, type, value }: Field, values: Values) {
  const saved = call.say(values[name] ?? '');
  if (value !== undefined) return value;
  if (pictures.includes(type)) return saved && photo(call, saved);
  if (numbers.includes(type)) return Number(saved) || 0;
  if (type === FormRowType.Address) return saved ? [0, saved, null] : null;
  return type === FormRowType.DayMonthYear && saved ? saved.split(',').map(Number) : saved;
}

/** The point that the map shows first when it is opened from an address row. */
function placeOf(call: Call, { name, type }: Field, values: Values) {
  const house = type === FormRowType.Address && findHouse(call.say(values[name] ?? ''));
  return house && { geo: { lat: house.latitude, lng: house.longitude } };
}

export type FormLook = {
  /** The labels stand above the fields, as in forms of jobs and of business information; elsewhere inside them. */
  hasCaptions?: boolean;
};

/** The definition of a form, as the app expects it. A field's own `value` wins over a saved one. */
export function describeForm(
  call: Call,
  sections: Section[],
  values: Values = {},
  { hasCaptions }: FormLook = {},
): FormSchema {
  const { say } = call;
  const named = sections.map((section, i) => ({ ...section, key: `section${i + 1}` }));
  const pick = (what: 'title' | 'description') =>
    Object.fromEntries(named.flatMap(({ key, [what]: texts }) => (texts ? [[key, say(texts)]] : [])));
  const describe = (
    { label, description, data, isNeeded: _needed, isAmount: _amount, digits: _digits, ...row }: Field,
    sent: Values,
  ): FormRow => ({
    ...row,
    ...(label && { label: say(label), ...(!hasCaptions && { placeholder: say(label) }) }),
    ...(description && { description: say(description) }),
    ...(data && { data: Object.fromEntries(data.map(([title, id]) => [say(title), id])) }),
    value: valueOf(call, { ...row }, sent),
    ...placeOf(call, row, sent),
  });

  return {
    _sectionOrder: named.map(({ key }) => key),
    _sectionTitles: pick('title'),
    _sectionDescriptions: pick('description'),
    ...Object.fromEntries(
      named.map(({ key, fields }) => [
        key,
        Object.fromEntries(fields.map((field) => [field.name, describe(field, values)])),
      ]),
    ),
  };
}

const fileFor = ({ parts }: Call, row: string) => parts.find(({ name }) => name === `__upload__${row}`);

/** The saved values of a form, updated with those that were sent. An unchanged text keeps its translations. */
export function readForm(call: Call, sections: Section[], saved: Values = {}): Values {
  const values = { ...saved };
  for (const { name, type } of sections.flatMap(({ fields }) => fields)) {
    const file = fileFor(call, name);
    const sent = call.body[name];
    if (file?.bytes) {
      // Other files are generated pictures that the app sends back unchanged, or are refused by `findFaults`.
      if (isPicture(file.bytes)) values[name] = `upload/${keepUpload(call, file.bytes)}`;
    } else if (file && pictures.includes(type)) values[name] = '';
    else if (sent !== undefined && sent !== call.say(saved[name] ?? '')) values[name] = String(sent);
  }
  return values;
}

export const missing: Texts = ['Please fill this in', 'Заполните это поле', 'Լրացրեք այս դաշտը'];
export const noNumber: Texts = ['This must be a number', 'Здесь должно быть число', 'Այստեղ պետք է լինի թիվ'];
const noCode = (digits: number): Texts => [
  `This must be ${digits} digits`,
  `Здесь должно быть ${digits} цифр`,
  `Այստեղ պետք է լինի ${digits} թվանշան`,
];

const isOwnDrawing = (bytes: Buffer) => bytes.toString('latin1', 0, 4) === '<svg';

function findFault(call: Call, { name, isNeeded, isAmount, digits }: Field, values: Values) {
  const file = fileFor(call, name)?.bytes;
  if (file && !isPicture(file) && !isOwnDrawing(file)) return noPicture;
  const value = call.say(values[name] ?? '').trim();
  if (!value) return isNeeded ? missing : undefined;
  if (digits && !new RegExp(`^(\\s*\\d){${digits}}$`).test(value)) return noCode(digits);
  return isAmount && readAmount(value) === undefined ? noNumber : undefined;
}

/** The errors of a form's fields, as the app expects them; undefined if there are none. */
export function findFaults(call: Call, sections: Section[], values: Values) {
  const { say } = call;
  const faults = sections
    .flatMap(({ fields }) => fields)
    .flatMap((field) => {
      const fault = findFault(call, field, values);
      return fault ? [[field.name, { label: say(field.label ?? ''), message: say(fault) }]] : [];
    });
  return faults.length ? { errors: Object.fromEntries(faults) } : undefined;
}

/** The label of the chosen option. */
export const titleIn = (options: Field['data'], value: Texts | string | undefined) =>
  options?.find(([, id]) => String(id) === value)?.[0] ?? '';
