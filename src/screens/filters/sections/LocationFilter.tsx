/*
 * Shows the location row of the filter form and lets people choose several cities in a bottom
 * sheet. The stored value is first brought into one shape, a list of pairs, from which come the
 * ids for the sheet and the text for the field. A choice goes back through setFilterKey, as does a
 * reset, which stores an empty list.
 */
import { useTranslation } from 'react-i18next';
import type { IdPair } from '@/api/endpoints/FilterForm';
import { locationSelectorBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { FilterRow } from '../rows/FilterRow';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { PickerField } from '../rows/PickerField';
import type { SectionProps } from '../rows/rowProps';
import { SectionHeading } from '../rows/SectionHeading';
import { summarizeRegions } from './summarizeRegions';

/** The chosen cities as [label, id] pairs. An id without a label can't be shown. */
function getChosenPlaces(stored: unknown): IdPair[] {
  if (!Array.isArray(stored)) return [];
  // A single pair such as ['Kentron', 101] is an array as well, so it is told apart by its text in
  // front and wrapped into a list.
  if (typeof stored[0] === 'string' && !Array.isArray(stored[1])) return [stored as IdPair];
  return stored.filter(Array.isArray) as IdPair[];
}

export function LocationFilter({ filters, filterValues, setFilterKey }: SectionProps) {
  const { t } = useTranslation();
  const row = filters.location;
  if (!row) return null;

  const chosen = getChosenPlaces(filterValues[row.name]);
  const ids = chosen.map(([, id]) => id);
  // The summary is empty when no chosen id is found in the row's data; the stored labels then
  // stand in, so a choice isn't shown as "everywhere".
  const text = summarizeRegions(row.data, ids) || chosen.map(([name]) => name).join(', ');

  const openSheet = () =>
    locationSelectorBottomSheetRef.current?.open({
      selectedValue: ids,
      multiSelect: true,
      locationData: row.data,
      selectValue: (choice) => setFilterKey(row.name, choice),
    });

  return (
    <FilterSectionBlock>
      <FilterRow gap={16}>
        <SectionHeading title={row.title} canReset={!!text} onReset={() => setFilterKey(row.name, [])} />
        <PickerField name={row.title} text={text || t('everywhere')} isChosen={!!text} onPress={openSheet} />
      </FilterRow>
    </FilterSectionBlock>
  );
}
