/**
 * A text as searches compare it: in lower case, without the space that phones add after a suggested word, and in one
 * spelling for «և», «եւ» and «ԵՎ», "ё" and "е", «İ» and "i". «և» becomes two letters, so that a half-typed word
 * matches.
 */
export const forSearch = (text: string) =>
  text.trim().toLowerCase().replaceAll('\u0307', '').replaceAll('ё', 'е').replace(/և|եւ/g, 'եվ');
