type Text = string | number | boolean;

type IsText<Value> = [Exclude<Value, Text | null | undefined>] extends [never] ? true : false;

type RowsOf<Row> = unknown extends Row
  ? ['any'] | 'places'
  : Row extends Text
    ? [] | ['text'] | 'places'
    : Row extends readonly unknown[]
      ? ['places'] | 'places'
      : [Shape<Row>];
/** The shape of a field that holds more than a plain value. */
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
 * Describes the lists and records in a reply. Plain values (texts, numbers, booleans) are left out, unless they have to
 * become texts: `'text'`.
 * - `{ field: … }`: a record; `{ '*': … }`: a record by ids or titles
 * - `[{ … }]`: a list of records; `[]`: a list of texts
 * - `'places'`: a list whose positions have a meaning, such as a point, a pair or a chart
 * - `'either'`: a list or a record; `'texts'`: one text or several; `'any'`: anything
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
 * The server's reply, made to fit the shape: a value of another kind counts as absent, a record in place of a list
 * becomes the list of its values, and list entries that don't fit are dropped.
 */
export function fitToShape(value: unknown, shape: AnyShape): unknown {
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
    return rows.map((entry) => (row ? fitToShape(entry, row) : isPart(entry) ? undefined : entry)).filter(isSet);
  }
  // The server sends an empty record as `[]`.
  if (Array.isArray(value) && !value.length) return undefined;
  const parts = shape === 'texts' ? {} : shape;
  const record = { ...value } as Record<string, unknown>;
  for (const [name, held] of Object.entries(record)) {
    const part = parts[name] ?? parts['*'];
    // Fields that the shape doesn't name hold plain values; a list or a record in them is dropped.
    if (!part && !isPart(held)) continue;
    const sound = part && fitToShape(held, part);
    if (sound === undefined) delete record[name];
    else record[name] = sound;
  }
  return record;
}
