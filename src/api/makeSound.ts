type Text = string | number | boolean;

/** Whether a list or a record stands there, and nothing else can. */
type IsPart<Value> = unknown extends Value ? false : Extract<Value, Text> extends never ? true : false;

type RowsOf<Row> = unknown extends Row
  ? [] | 'places'
  : Row extends Text | readonly unknown[]
    ? [] | 'places'
    : [Shape<Row>];
type PartsOf<Data> = Data extends unknown
  ? { [Field in keyof Data as IsPart<Data[Field]> extends true ? Field : never]-?: Shape<NonNullable<Data[Field]>> }
  : never;

/**
 * Names every list and record in a reply, as it looks: `{ field: … }` a record, `{ '*': … }` one whose names are ids or
 * titles, `[{ … }]` a list of records, `[]` a list of texts or pairs. In `'places'` each place of a list counts, as in a
 * point or a chart, and `'either'` leaves it to the reader whether a list or a record came.
 */
export type Shape<Data> = [Data] extends [readonly (infer Row)[]]
  ? RowsOf<Row>
  : Extract<Data, readonly unknown[]> extends never
    ? PartsOf<Data>
    : 'either';

export type AnyShape = 'places' | 'either' | [] | [AnyShape] | { [field: string]: AnyShape };

/**
 * What the server sent, in the shape that the app expects: anything else in place of a list or a record counts as
 * absent, a record in place of a list gives its values, and rows that are none drop out.
 */
export function makeSound(value: unknown, shape: AnyShape): unknown {
  if (typeof value !== 'object' || value === null) return undefined;
  if (shape === 'either') return value;
  if (shape === 'places') return Object.values(value);
  if (Array.isArray(shape)) {
    const [row] = shape;
    const rows: unknown[] = row ? Object.values(value).map((entry) => makeSound(entry, row)) : Object.values(value);
    return rows.filter((entry) => entry !== undefined && entry !== null);
  }
  // The server writes a record without fields as a list.
  if (Array.isArray(value) && !value.length) return undefined;
  const record = { ...value } as Record<string, unknown>;
  for (const [field, part] of Object.entries(shape)) {
    for (const name of field === '*' ? Object.keys(record) : [field]) {
      const sound = makeSound(record[name], part);
      if (sound === undefined) delete record[name];
      else record[name] = sound;
    }
  }
  return record;
}
