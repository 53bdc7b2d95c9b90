/*
 * Renders the registration type as a choice row and, below it, at most one further row that
 * depends on the chosen type: a choice of country or an in-transit switch. Both extra rows are
 * described by the attribute's formElements, so neither appears if the definition leaves it out.
 * The three values live in the shared ad form under separate names; the choice rows write them
 * through chooseOption, the switch through form.setValues.
 */
import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { ChoiceRow } from '@/forms/rows/ChoiceRow';
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { useAdForm, useFormValue, useIsRefused } from '../AdFormContext';
import { findLabel, idOf, labelOf, optionsOf } from '../attributes';
import { chooseOption } from '../choices/chooseOption';
import type { RowProps } from '../RowProps';

/**
 * Compared with the id of the chosen registration type; any other id shows no extra row.
 */
const Registration = { Abroad: 2, InTransit: 3 } as const;

/** How a car is registered; depending on that, also the country or a switch for a car in transit. */
export function CarRegistrationRow({ attribute, lastRow }: RowProps) {
  const form = useAdForm();
  const { label, data, optionType, disabled, formElements = {} } = attribute;
  const { country_of_registration: country, car_reg_transit: transit } = formElements;
  // Converted to a number, so that an id of "2" opens the country row just as 2 does.
  const type = Number(idOf(useFormValue('car_reg_type')));
  const isInTransit = Number(useFormValue('car_reg_transit')) === 1;

  return (
    <>
      <RegistrationChoice
        attribute={{ label, data, optionType, disabled, name: 'car_reg_type', type: '' }}
        lastRow={lastRow}
      />
      {type === Registration.Abroad && country && (
        <RegistrationChoice
          attribute={{ ...country, label: country.title, disabled, name: 'country_of_registration', type: '' }}
          lastRow={lastRow}
        />
      )}
      {type === Registration.InTransit && transit && (
        <KSwitchRow
          label={transit.title ?? ''}
          value={isInTransit}
          lastRow={lastRow}
          onChange={(isOn) => form.setValues({ car_reg_transit: isOn ? 1 : 0 })}
        />
      )}
    </>
  );
}

/**
 * The attribute passed in is put together by the caller, since one attribute of the form covers
 * several fields. Its name decides which form value is read, marked as refused and changed.
 */
function RegistrationChoice({ attribute, lastRow }: { attribute: ItemAddAttribute; lastRow?: boolean }) {
  const form = useAdForm();
  const value = useFormValue(attribute.name);
  // Serves both as the list to choose from and to find the label of the current id. If no option
  // has that id, the label stored in the value is shown instead.
  const options = optionsOf(attribute);

  return (
    <ChoiceRow
      label={attribute.label ?? ''}
      data={options}
      value={idOf(value)}
      textValue={findLabel(options, idOf(value)) ?? labelOf(value)}
      error={useIsRefused(attribute.name)}
      disabled={Number(attribute.disabled) === 1}
      lastRow={lastRow}
      sheet={{ optionType: attribute.optionType }}
      onChange={(id) => chooseOption(form, attribute, id as Id)}
    />
  );
}
