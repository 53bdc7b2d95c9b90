type Text = string | number | boolean;

type IsText<Value> = [Exclude<Value, Text | null | undefined>] extends [never] ? true : false;

type RowsOf<Row> = unknown extends Row
  ? ['any'] | 'places'
  : Row extends Text
    ? [] | ['text'] | 'places'
    : Row extends readonly unknown[]
      ? ['places'] | 'places'
      : [Shape<Row>];
/** Of anything but a plain text. */
type PartOf<Value> = unknown extends Value
  ? 'any'
  : [Extract<Value, Text>] extends [never]
    ? Shape<NonNullable<Value>>
    : Exclude<Value, Text | null | undefined> extends readonly Text[] | Record<string, Text>
      ? 'texts'
      : 'any';
type NameOf<Field> = string extends Field ? '*' : Field;
type PartsOf<Data> = Data extends unknown
  ? { [Field in keyof Data as IsText<Data[Field]> extends true ? never : NameOf<Field>]-?: PartOf<Data[Field]> } & {
      [Field in keyof Data as IsText<Data[Field]> extends true ? NameOf<Field> : never]?: 'text';
    }
  : never;

/**
 * Names every list and record in a reply, as it looks: `{ field: … }` a record, `{ '*': … }` one whose names are ids or
 * titles, `[{ … }]` a list of records, `[]` a list of texts. In `'places'` each place of a list counts, as in a point, a
 * pair or a chart. `'either'` leaves it to the reader whether a list or a record came, `'texts'` whether one text or
 * several, and `'any'` leaves all to the reader. Texts need no name, unless a number in place of one won't do: `'text'`.
 */
export type Shape<Data> = [Data] extends [readonly (infer Row)[]]
  ? RowsOf<Row>
  : Extract<Data, readonly unknown[]> extends never
    ? PartsOf<Data>
    : 'either';

export type AnyShape = 'any' | 'text' | 'texts' | 'places' | 'either' | [] | [AnyShape] | { [field: string]: AnyShape };

const isPart = (value: unknown): value is object => typeof value === 'object' && value !== null;

const isSet = (value: unknown) => value !== undefined && value !== null;

const withoutNulls = (record: object) =>
  Object.fromEntries(Object.entries(record).filter(([, value]: [string, unknown]) => isSet(value)));

/**
 * What the server sent, in the shape that the app expects: anything else in place of a list or a record counts as
 * absent, and so does either of them in place of a text. A record in place of a list gives its values, and rows that are
 * none drop out.
 */
export function makeSound(value: unknown, shape: AnyShape): unknown {
  if (shape === 'any') return value;
  if (!isPart(value)) {
    if (shape === 'text') return isSet(value) ? String(value) : undefined;
    return shape === 'texts' ? value : undefined;
  }
  if (shape === 'text') return undefined;
  if (shape === 'either') return Array.isArray(value) ? value : withoutNulls(value);
  if (shape === 'places') return Object.values(value);
  if (Array.isArray(shape)) {
    const [row] = shape;
    const rows: unknown[] = Object.values(value);
    return rows.map((entry) => (row ? makeSound(entry, row) : isPart(entry) ? undefined : entry)).filter(isSet);
  }
  // The server writes a record without fields as a list.
  if (Array.isArray(value) && !value.length) return undefined;
  const parts = shape === 'texts' ? {} : shape;
  const record = { ...value } as Record<string, unknown>;
  for (const [name, held] of Object.entries(record)) {
    const part = parts[name] ?? parts['*'];
    // What has no name in the shape is a text.
    if (!part && !isPart(held)) continue;
    const sound = part && makeSound(held, part);
    if (sound === undefined) delete record[name];
    else record[name] = sound;
  }
  return record;
}
