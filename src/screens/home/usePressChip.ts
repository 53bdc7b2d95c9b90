/*
 * Turns a pressed chip into store changes, navigation or an opened sheet, chosen by its `type`.
 * The cases `catnav` and `q` dispatch a whole set of search values before opening the results,
 * whereas the filter cases and the sheets dispatch one named value at a time. A sheet gets
 * callbacks, so opening it changes no filter here until they run.
 */
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { normalizeRowData } from '@/common/options';
import { useOpenRoute } from '@/routing/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  type CategoryFilter,
  changeSearchFilterValue,
  type FilterValues,
  setAutocompleteValue,
  setSearchFilterValues,
} from '@/store/searchSlice';
import { type OptionsSheetConfig, optionsBottomSheetRef, priceRangeBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { getRangeValue, isChipSelected } from './chipRules';

/** What a press on a chip of the strip does: another search, a filter more or less, a story, or a sheet. */
export function usePressChip() {
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues);
  const openRoute = useOpenRoute();
  const filter = (filterName: string, filterValue: unknown) =>
    dispatch(changeSearchFilterValue({ filterName, filterValue }));

  /** The search field says what is searched for, not what was. */
  const startSearch = (search: FilterValues) => {
    dispatch(setSearchFilterValues(search));
    // A search without `q`, as from `catnav`, puts an empty text into the field.
    dispatch(setAutocompleteValue(String(search.q ?? '')));
  };

  const openPicker = ({ name = '', title, data = [], ...chip }: MenuStripChip) =>
    optionsBottomSheetRef.current?.open({
      title,
      options: normalizeRowData(data),
      selectedValue: filterValues?.[name] as OptionsSheetConfig['selectedValue'],
      onSave: (choice) => filter(name, choice),
      multiSelect: chip.multi_select,
      icons: chip.icons,
      optionType: chip.optionType,
      showReset: !!chip.showReset,
      resetLabel: chip.resetLabel,
    });

  const openRange = ({ title = '', name1 = '', name2 = '', value1, value2, units, ...chip }: MenuStripChip) => {
    priceRangeBottomSheetRef.current?.open({
      title,
      value1: getRangeValue(value1, filterValues?.[name1]),
      value2: getRangeValue(value2, filterValues?.[name2]),
      units,
      showReset: !!chip.showReset,
      resetLabel: chip.resetLabel,
      // The two ends are separate filters, so applying a range dispatches two changes, and a third
      // one if the chip has units. With units but no chosen unit, that third value is ''.
      onApply: (from, to, unit) => {
        filter(name1, from);
        filter(name2, to);
        if (units) filter(units.name, unit ?? '');
      },
    });
  };

  return (chip: MenuStripChip) => {
    const { type, id = '', title = '', name = '' } = chip;
    const category: CategoryFilter = [title, id];
    switch (type) {
      case 'catnav':
        startSearch({ c: category });
        return openRoute('ItemsListScreen');
      case 'q':
        // Here `id` is the text to search for and also what the field shows; `title` only goes
        // along as `qtitle`.
        startSearch({ q: id, qtitle: title });
        return openRoute('ItemsListScreen');
      case 'catfilter':
        filter('c', category);
        return openRoute('ItemsListScreen');
      case 'story':
        return openRoute('StoryViewScreen', { id, navigationTitle: title });
      case 'listitem':
        // Works as a toggle: a chip with `id` '5' writes '5' under its name when it isn't
        // selected, and '' when it is.
        return filter(name, isChipSelected(chip, filterValues) ? '' : id);
      case 'picker':
        return openPicker(chip);
      case 'rangeinput':
        return openRange(chip);
    }
  };
}
