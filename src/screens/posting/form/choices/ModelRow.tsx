/*
 * Shows the chosen model and, once models are there, opens the shared search sheet to pick
 * another. The models come from the form state, where `loadModels` puts them, and not from the
 * attribute. A pick goes through `chooseOption`, which stores it in the form, and the row then
 * renders the new value.
 */
import { Keyboard } from 'react-native';
import type { Id } from '@/api/replies';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { isUnposted } from '../../submitParts';
import { useAdForm, useAdFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { findLabel, idOf, isSame, labelOf } from '../attributes';
import type { RowProps } from '../RowProps';
import { chooseOption } from './chooseOption';
import { listSearchBottomSheetRef } from './ListSearchBottomSheet';

/** The model of the chosen brand. In a posted ad, the original model can only be changed with the brand. */
export function ModelRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  const { name, label = '', icon, disabled } = attribute;
  const value = useFormValue(name);
  const isRefused = useIsRefused(name);
  const models = useAdFormState((state) => state.models);
  // After a change of brand, `chooseBrand` has set the model to 0, so the row of a posted ad is
  // open again. A model filled in by a VIN is locked in new ads too.
  const isLocked = useAdFormState(
    ({ filledByVin, step }) =>
      filledByVin.includes(name) || (!isUnposted(step) && value !== 0 && isSame(idOf(value), attribute.value)),
  );
  // An empty list counts like one that hasn't come: no arrow and no sheet.
  const hasModels = !!models && Object.keys(models).length > 0;

  const open = () => {
    Keyboard.dismiss();
    listSearchBottomSheetRef.current?.open({
      title: label,
      initialOptions: models ?? {},
      selectedOption: idOf(value),
      modelSort: true,
      // `chooseOption` hands the attribute to `choose`, so the models have to be its `data`.
      selectValue: (id: Id | null) => chooseOption(form, { ...attribute, data: models }, id),
    });
  };

  return (
    <VerticalOptionRow
      label={label}
      titleImg={icon}
      textValue={labelOf(value) ?? findLabel(models ?? {}, idOf(value))}
      error={isRefused}
      disabled={isLocked || (Number(disabled) === 1 && !hasModels)}
      showArrow={hasModels}
      lastRow={lastRow}
      onPress={hasModels ? open : undefined}
    />
  );
}
