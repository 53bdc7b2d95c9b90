import type { OverlayPicker, PickerValue } from '@/store/overlaySlice';

/** Undefined until something is chosen; an empty text after a choice was undone. */
export type PickerChoice = OverlayPicker['selectedValue'];

/** A number and the same number as text are one value. */
const isSame = (a: PickerValue, b: PickerValue) => String(a) === String(b);

export const isChosen = (choice: PickerChoice, value: PickerValue) =>
  Array.isArray(choice) ? choice.some((one) => isSame(one, value)) : choice !== undefined && isSame(choice, value);

/** The choice after a press on a row. */
export function choose(
  choice: PickerChoice,
  value: PickerValue,
  { multiSelect, allowDeselect }: Pick<OverlayPicker, 'multiSelect' | 'allowDeselect'>,
): PickerChoice {
  if (!multiSelect) return allowDeselect && isChosen(choice, value) ? '' : value;

  const before = Array.isArray(choice) ? choice : [];
  if (isChosen(before, value)) {
    const rest = before.filter((one) => !isSame(one, value));
    return rest.length ? rest : '';
  }
  const after = [...before, value];
  return typeof multiSelect === 'number' ? after.slice(-multiSelect) : after;
}

export type PickerRow = { label: string; value?: PickerValue; kind: 'title' | 'heading' | 'option' };

/** A label that begins with "!" is a heading among the options. */
const toRow = (label: string, value: PickerValue): PickerRow =>
  label.startsWith('!') ? { label: label.slice(1), value, kind: 'heading' } : { label, value, kind: 'option' };

export const getPickerRows = ({ options = {}, groupedOptions }: Pick<OverlayPicker, 'options' | 'groupedOptions'>) =>
  groupedOptions
    ? groupedOptions.flatMap(({ title, data }) => [
        ...(title ? [{ label: title, kind: 'title' } satisfies PickerRow] : []),
        ...data.map((item) => toRow(item.title, item.id)),
      ])
    : Object.entries(options).map(([label, value]) => toRow(label, value));
