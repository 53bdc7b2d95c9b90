/*
 * Lets people enter the address of the ad, which the form keeps as a single array under the
 * attribute's name. The street and building rows both open the same selector screen, whose answer
 * replaces street, building and map point together. The apartment field and the switch each change
 * one entry directly. The flags of the attribute decide which of these rows appear.
 */
import { useTranslation } from 'react-i18next';
import type { MapMode } from '@/common/enums';
import { useOpenRoute } from '@/routing/openRoute';
import type { AddressPoint } from '@/screens/ad/places/AddressSelectorParams';
import type { GeoPoint } from '@/screens/ad/maps/mapRegions';
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { TextField } from '@/ui/fields/TextField';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { useAdForm, useAdFormState, useFormValue, useIsRefused } from '../AdFormContext';
import { askForTitle } from '../askForTitle';
import { idOf, isEmpty } from '../attributes';
import { isShort } from '../formLayout';
import type { RowProps } from '../RowProps';
import { AddressPlace, readAddress, withAddress, withPlaces } from './addressValue';
import { pointOf } from './placeRules';

const MAX_APARTMENT_LENGTH = 10;

/**
 * The flags may be numbers or strings, and '0' is truthy in JavaScript, so it needs its own check:
 * 0, '0', '' and undefined are off, 1 and '1' are on.
 */
const isOn = (flag: unknown) => !!flag && flag !== '0';

/** Street, building and apartment, and whether the ad shows them. */
export function AddressRow({ attribute, lastRow }: RowProps) {
  const { t } = useTranslation();
  const form = useAdForm();
  const openRoute = useOpenRoute();
  const { name, label = '', icon, mode, showHouseNumber, showApartmentNumber, canHideAddress } = attribute;
  const value = useFormValue(name);
  const isRefused = useIsRefused(name);
  const isLeftOut = useAdFormState(({ step }) => isShort(step.type));
  // This has to stay below the hooks: React needs the same hooks in each render, even when the row
  // is left out.
  if (isLeftOut) return null;

  const isDisabled = Number(attribute.disabled) === 1;
  const hasBuilding = isOn(showHouseNumber);
  const address = readAddress(value);
  const [street, building, apartment] = [AddressPlace.Street, AddressPlace.Building, AddressPlace.Apartment].map(
    (place) => String(address[place]),
  );
  // Starts from the form's current value, not from the one of this render, so that an earlier
  // change isn't lost. Entering '12' as the apartment turns [0, 'Abovyan', '5', '', '', ''] into
  // [0, 'Abovyan', '5', '12', '', ''].
  const change = (place: number, entry: unknown) =>
    form.setValues({ [name]: withPlaces(form.get().values[name], { [place]: entry }) });

  const open = () => {
    const { values, regionPoint } = form.get();
    const geo = values.geo as GeoPoint | null | undefined;
    const hasPoint = !isEmpty(geo?.lat);
    // The map starts at the address's own point if there is one, else at the point of the chosen
    // place, else at `regionPoint`. `isRegionCords` is true for the last two, which don't mark the
    // address itself.
    openRoute('AddressSelectorScreen', {
      navigationTitle: t('address'),
      street,
      building: hasBuilding ? building : undefined,
      geo: hasPoint ? geo : (pointOf(values.location) ?? regionPoint),
      isRegionCords: !hasPoint,
      streetOnly: mode === undefined ? undefined : (Number(mode) as MapMode),
      addressMapValue: String(address[AddressPlace.MapName]),
      locationId: idOf(values.location),
      selectValue: (chosenStreet: string, point: AddressPoint, chosenBuilding: string) => {
        // The form is read again because it may have changed while the screen was open. Without
        // building rows the chosen building is dropped, since people couldn't see it here.
        const chosen = withAddress(form.get().values[name], chosenStreet, point, hasBuilding ? chosenBuilding : '');
        form.setValues({ [name]: chosen, geo: { long: point.long, lat: point.lat } });
        askForTitle(form);
      },
    });
  };

  return (
    <>
      <VerticalOptionRow
        label={label}
        titleImg={hasBuilding ? undefined : icon}
        textValue={street}
        error={isRefused}
        disabled={isDisabled}
        showArrow
        lastRow={lastRow && !hasBuilding && !isOn(canHideAddress)}
        onPress={open}
      />
      {hasBuilding && isOn(mode) && (
        <VerticalOptionRow
          label={attribute.houseNumberLabel ?? ''}
          textValue={building}
          disabled={isDisabled}
          showArrow
          onPress={open}
        />
      )}
      {hasBuilding && isOn(showApartmentNumber) && (
        <TextField
          label={attribute.apartmentNumberLabel}
          placeholder={attribute.apartmentNumberPlaceholder}
          value={apartment}
          maxLength={MAX_APARTMENT_LENGTH}
          keyboardType="numeric"
          autoCorrect={false}
          editable={!isDisabled}
          onChangeText={(text) => change(AddressPlace.Apartment, text)}
        />
      )}
      {isOn(canHideAddress) && (
        <KSwitchRow
          label={attribute.hideAddressLabel ?? ''}
          value={Number(address[AddressPlace.Hidden]) === 1}
          lastRow={lastRow}
          onChange={(isHidden) => change(AddressPlace.Hidden, isHidden ? 1 : 0)}
        />
      )}
    </>
  );
}
