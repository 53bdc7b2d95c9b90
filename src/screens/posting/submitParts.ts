/** A part of the form that an ad is sent with. */
export type SubmitPart = readonly [name: string, value: string];

export function toFormData(parts: readonly SubmitPart[]) {
  const body = new FormData();
  for (const [name, value] of parts) body.append(name, value);
  return body;
}
