/** Files are compared by name, type and size. */
export const formParts = (form: FormData): unknown[] =>
  [...form.entries()].map(([name, value]) =>
    value instanceof Blob ? [name, value instanceof File && value.name, value.type, value.size] : [name, value],
  );
