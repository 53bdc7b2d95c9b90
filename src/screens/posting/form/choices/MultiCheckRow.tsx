/*
 * Lets people tick several options of an attribute and stores their ids in the form as one flat,
 * sorted list without empty texts.
 */
import type { Id } from '@/api/replies';
import { ChoiceRow } from '@/forms/rows/ChoiceRow';
import { useAdForm, useFormValue, useIsRefused } from '../AdFormContext';
import { optionsOf } from '../attributes';
import type { RowProps } from '../RowProps';

export function MultiCheckRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  const { name, label = '', icon, hint, disabled, deselectingValues, optionType } = attribute;
  // Anything but a list is shown as nothing ticked.
  const value = useFormValue(name);

  return (
    <ChoiceRow
      label={label}
      titleImg={icon}
      hint={hint}
      data={optionsOf(attribute)}
      value={Array.isArray(value) ? (value as Id[]) : []}
      error={useIsRefused(name)}
      disabled={Number(disabled) === 1}
      lastRow={lastRow}
      sheet={{ multiSelect: true, deselectingValues, optionType }}
      onChange={(choice) =>
        form.setValues({
          [name]: [choice]
            .flat()
            .filter((id) => id !== '')
            .sort(asTexts),
        })
      }
    />
  );
}

/**
 * Compares ids as texts, so 9 and 10 are stored as 10, 9. Different ids thus end up in the same
 * order, whichever was ticked first.
 */
const asTexts = (a: Id, b: Id) => (String(a) < String(b) ? -1 : 1);
