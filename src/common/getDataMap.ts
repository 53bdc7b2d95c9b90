import { isRecord } from './isRecord';
import { normalizeRowData } from './options';

type Value = number | string;

type OptionRow = { key: Value; value: Value };
const isOptionRow = (row: unknown): row is OptionRow => isRecord(row) && 'key' in row && 'value' in row;

/**
 * The options of a row by their labels, in the order to show. They come as a record or as key and value rows, at times
 * under `list`; anything else has none.
 */
export function getDataMap(data: unknown): Record<string, Value> {
  const options = isRecord(data) && typeof data.list === 'object' ? data.list : data;
  if (Array.isArray(options)) return normalizeRowData<Value>(options.filter(isOptionRow));
  return isRecord(options) ? (options as Record<string, Value>) : {};
}
