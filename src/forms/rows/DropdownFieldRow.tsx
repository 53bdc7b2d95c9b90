import { useState } from 'react';
import type { LocationEntry } from '@/api/endpoints/LocationList';
import { getDataMap } from '@/common/getDataMap';
import { locationSelectorBottomSheetRef, type OptionValue } from '@/ui/sheets/sheetRefs';
import { isOn, toChoice } from '../formValues';
import { ChoiceRow } from './ChoiceRow';
import type { FormRowProps } from './FormRowProps';

/** A choice among the row's options. The row "location" takes any place: its screen has to mount the location sheet. */
export function DropdownFieldRow({ row, value, onChange, rowStyle, ...look }: FormRowProps) {
  const [place, setPlace] = useState<LocationEntry>();

  const choosePlace = () =>
    locationSelectorBottomSheetRef.current?.open({
      selectedValue: value as OptionValue,
      selectValue: (choice) => {
        if (!choice) return;
        const chosen = choice as LocationEntry;
        setPlace(chosen);
        onChange(chosen[1]);
      },
    });

  return (
    <ChoiceRow
      {...look}
      style={rowStyle}
      label={row.label ?? ''}
      data={row.data}
      // The number 0 is no choice, see `toChoice`.
      value={(value || '') as OptionValue}
      onChange={(choice) => onChange(toChoice(choice, getDataMap(row.data)))}
      disabled={isOn(row.disabled)}
      // The row's own options needn't list the place that was just chosen.
      textValue={place && place[1] === value ? place[0] : undefined}
      onPress={row.name === 'location' ? choosePlace : undefined}
    />
  );
}
