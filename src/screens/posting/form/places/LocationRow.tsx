/*
 * Shows the place of the ad and opens a sheet to choose another. A choice is written together with
 * the address and its map point, because both depend on the town. Where only one place is offered,
 * the row is plain text, and the place's point is filled in once after the first render.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';
import type { LocationList } from '@/api/endpoints/LocationList';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { locationSelectorBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAdForm, useAdFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { askForTitle } from '../askForTitle';
import { idOf, isEmpty, isSame } from '../attributes';
import type { RowProps } from '../RowProps';
import { isShort } from '../formLayout';
import { geoOf, moveAddress } from './addressValue';
import { chosenPlaces, fixedPlaceOf, placeText } from './placeRules';

/** The `car_reg_type` of a car in transit, which has no location yet. */
const IN_TRANSIT = 3;

/** A region or city, or several. If only one is offered, it is chosen and can't be changed. */
export function LocationRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  const { name, label = '', icon, data, multivalue } = attribute;
  const value = useFormValue(name);
  const isRefused = useIsRefused(name);
  // Once `car_reg_transit` has a value, the attribute's own `disabled` no longer counts. With 1
  // and type 3 the row is locked; with 1 and any other type it can be changed.
  const isDisabled = useAdFormState(({ values }) =>
    isEmpty(values.car_reg_transit)
      ? Number(attribute.disabled) === 1
      : Number(values.car_reg_transit) === 1 && Number(idOf(values.car_reg_type)) === IN_TRANSIT,
  );
  const isLast = useAdFormState(({ step }) => isShort(step.type)) || lastRow;
  const isSeveral = Number(multivalue) === 1;
  const fixed = fixedPlaceOf(attribute);

  const takeFixed = useEffectEvent(() => {
    // `withOnlyOptions` has already chosen the only place. This adds its point on the map.
    if (!fixed || !isEmpty(attribute.value)) return;
    const { point } = fixed;
    // A point that the form already has wins over the one of the place, as it may belong to an
    // exact address.
    if (point) form.change(({ values }) => ({ values: { ...values, geo: values.geo || point } }));
    form.later('title', () => askForTitle(form));
  });
  useEffect(() => takeFixed(), []);

  if (fixed) return <VerticalOptionRow label={label} titleImg={icon} textValue={fixed.choice[0]} lastRow={isLast} />;

  const open = () => {
    Keyboard.dismiss();
    locationSelectorBottomSheetRef.current?.open({
      locationData: data as LocationList | undefined,
      multiSelect: isSeveral,
      selectedValue: chosenPlaces(attribute, value),
      selectValue: (choice) => {
        // Choosing the same town again must leave address and point alone. Only ids are compared,
        // since labels may differ.
        if (!isSeveral && isSame(idOf(value), idOf(choice))) return;
        const { values } = form.get();
        const address = name === 'location' ? moveAddress(values, choice, form.points) : values.address;
        // `geo` comes from the moved address: it is null in a town for which no point was kept, so
        // the old town's point doesn't stay behind. `address` is written only if `moveAddress`
        // returned a new one.
        form.setValues({ [name]: choice, geo: geoOf(address), ...(address !== values.address && { address }) });
        askForTitle(form);
      },
    });
  };

  return (
    <VerticalOptionRow
      label={label}
      titleImg={icon}
      textValue={placeText(attribute, value)}
      error={isRefused}
      disabled={isDisabled}
      showArrow
      lastRow={isLast}
      onPress={open}
    />
  );
}
