/*
 * Shows an attribute with a list of options, and passes the chosen id to `onChoose` or, without
 * that, to `chooseOption`. Short lists are left to `ChoiceRow`, while long ones open the shared
 * search sheet. Both ways end in the same `take`.
 */
import type { Id } from '@/api/replies';
import { ChoiceRow } from '@/forms/rows/ChoiceRow';
import { useAdForm, useAdFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { idOf, labelOf, optionsOf } from '../attributes';
import type { RowProps } from '../RowProps';
import { chooseOption } from './chooseOption';
import { listSearchBottomSheetRef } from './ListSearchBottomSheet';

/** With at least this many options, the list can be searched. */
const MANY = 30;

type DropdownRowProps = Omit<RowProps, 'section'> & {
  /** Called with the chosen id, instead of storing it. */
  onChoose?: (id: Id | null) => void;
};

export function DropdownRow({ attribute, lastRow, onChoose }: DropdownRowProps) {
  const form = useAdForm();
  const { name, label = '', icon, icons, hint, disabled, optionType } = attribute;
  const value = useFormValue(name);
  const isRefused = useIsRefused(name);
  // A value that came from the VIN can't be changed here until its name leaves `filledByVin`.
  const isLocked = useAdFormState(({ filledByVin }) => filledByVin.includes(name));
  const options = optionsOf(attribute);
  // Without options the row is disabled. With 29 options `onPress` stays undefined; with 30 it
  // opens the search.
  const count = Object.keys(options).length;
  const take = onChoose ?? ((id: Id | null) => chooseOption(form, attribute, id));

  const search = () =>
    listSearchBottomSheetRef.current?.open({
      title: label,
      initialOptions: options,
      selectedOption: idOf(value),
      icons,
      selectValue: take,
    });

  return (
    <ChoiceRow
      label={label}
      titleImg={icon}
      hint={hint}
      data={options}
      value={idOf(value)}
      textValue={labelOf(value)}
      icons={icons}
      error={isRefused}
      disabled={Number(disabled) === 1 || isLocked || !count}
      lastRow={lastRow}
      sheet={{ optionType }}
      onChange={(choice) => take(choice as Id)}
      onPress={count < MANY ? undefined : search}
    />
  );
}
