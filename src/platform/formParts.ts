/** The parts of a form, to compare it with another. */
export const formParts = (form: FormData): unknown[] => (form as unknown as { getParts: () => unknown[] }).getParts();
