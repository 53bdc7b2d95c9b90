/*
 * Shows the row's date as text and opens the shared time picker on a tap. The value goes through
 * `getDateArgs` on its way into the picker and through `fromDate` on its way back.
 */
import { Keyboard } from 'react-native';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { timePickerBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { isOn } from '../formValues';
import { formatDate, fromDate, getDateArgs } from './dateRules';
import type { FormRowProps } from './FormRowProps';

export function DayMonthYearFieldRow({ row, value, onChange, rowStyle, ...look }: FormRowProps) {
  const text = formatDate(value, row.showDay);

  const open = () => {
    Keyboard.dismiss();
    timePickerBottomSheetRef.current?.open({
      ...getDateArgs(value, row),
      title: row.label,
      // Resetting stores an empty string, and is offered only while the row shows a date.
      onSave: (date) => onChange(fromDate(date)),
      onReset: text ? () => onChange('') : undefined,
    });
  };

  return (
    <VerticalOptionRow
      {...look}
      showArrow
      style={rowStyle}
      label={row.label ?? ''}
      textValue={text}
      disabled={isOn(row.disabled)}
      onPress={open}
    />
  );
}
