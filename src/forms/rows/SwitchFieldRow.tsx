/*
 * Reads the stored value through `isOn`, and stores the numbers 1 and 0 in place of the boolean
 * that the switch reports.
 */
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { isOn } from '../formValues';
import type { FormRowProps } from './FormRowProps';

export const SwitchFieldRow = ({ row, value, onChange, lastRow }: FormRowProps) => (
  <KSwitchRow
    label={row.label ?? ''}
    value={isOn(value)}
    onChange={(isSwitchedOn) => onChange(isSwitchedOn ? 1 : 0)}
    description={row.description}
    showDescriptionOutside={!!row.showDescriptionOutside}
    disabled={isOn(row.disabled)}
    lastRow={lastRow}
  />
);
