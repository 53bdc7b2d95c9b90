/** A number as people write it: "120 000", "150,000" and "150.000" are thousands, "2.5" and "2,5" are not. */
export function readAmount(typed: unknown): number | undefined {
  const written = String(typed ?? '').trim();
  // "150 000 00": the field took no more.
  if (/\s\d{1,2}(?!\d)/.test(written)) return undefined;
  const text = written.replace(/\s/g, '');
  const isGrouped = /^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*$/.test(text);
  const isBoth = /^\d{1,3}(,\d{3})+\.\d+$|^\d{1,3}(\.\d{3})+,\d+$/.test(text);
  const digits = isGrouped ? text.replace(/\D/g, '') : isBoth ? text.replace(/[.,](?=.*[.,])/g, '') : text;
  return /^\d+([.,]\d+)?$/.test(digits) ? Number(digits.replace(',', '.')) : undefined;
}
