/*
 * Turns a press on a chip into navigation, a changed search filter or an open sheet, depending on
 * the chip's type. The two sheets start from the filters in the store and write back to them
 * through the callbacks they are given, so nothing changes until people confirm.
 */
import { useNavigation } from '@react-navigation/native';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { normalizeRowData } from '@/common/options';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type CategoryFilter, changeSearchFilterValue } from '@/store/searchSlice';
import {
  type OptionsSheetConfig,
  type OptionValue,
  optionsBottomSheetRef,
  priceRangeBottomSheetRef,
} from '@/ui/sheets/sheetRefs';
import { getFirstUnit, getRangeValue, isChipSelected } from './chipRules';

/** Returns the handler for pressed chips: it starts a search, changes a filter, or opens a story or a sheet. */
export function usePressChip() {
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues);
  const navigation = useNavigation<Navigation>();
  const filter = (filterName: string, filterValue: unknown) =>
    dispatch(changeSearchFilterValue({ filterName, filterValue }));

  // A picker for a single choice always offers the reset, one for several choices only if the
  // server asks for it.
  const openPicker = ({ name = '', title, data = [], ...chip }: MenuStripChip) =>
    optionsBottomSheetRef.current?.open({
      title,
      options: normalizeRowData(data),
      selectedValue: filterValues?.[name] as OptionsSheetConfig['selectedValue'],
      onSave: (choice) => filter(name, choice),
      multiSelect: chip.multi_select,
      icons: chip.icons,
      optionType: chip.optionType,
      showReset: !chip.multi_select || !!chip.showReset,
      resetLabel: chip.resetLabel,
    });

  /** Shows the bounds and the unit of the search: until the next reply, the chip still has those of the last search. */
  const openRange = ({ title = '', name1 = '', name2 = '', units, ...chip }: MenuStripChip) => {
    // The smallest id counts as the first unit: with the ids 2 and 1, it is 1. Chips without units
    // leave this undefined.
    const firstUnit = units && getFirstUnit(units.data);
    const chosenUnit = units && ((filterValues?.[units.name] ?? firstUnit) as OptionValue | undefined);
    // Both bounds are read in the chosen unit, as the same stored text can be an amount in one
    // unit and not in another.
    priceRangeBottomSheetRef.current?.open({
      title,
      value1: getRangeValue(filterValues?.[name1], chosenUnit),
      value2: getRangeValue(filterValues?.[name2], chosenUnit),
      units: units && { ...units, value: chosenUnit },
      showReset: !!chip.showReset,
      resetLabel: chip.resetLabel,
      onApply: (from, to, unit = '') => {
        filter(name1, from);
        filter(name2, to);
        // For a chip without units, the two bounds are the whole filter.
        if (!units) return;
        // Without bounds, the first unit needs no filter: it is the default.
        const isNeeded = !!from || !!to || String(unit) !== String(firstUnit);
        // If the first unit is 0, then 0 without bounds is stored as '', 0 with a lower bound of
        // 500 as 0, and unit 1 as 1 even without bounds. After a reset, the unit arrives as '' and
        // is stored as that.
        filter(units.name, isNeeded ? unit : '');
      },
    });
  };

  return (chip: MenuStripChip) => {
    const { type, id = '', title = '', name = '' } = chip;
    // The order matters: isCurrentCategory compares the second entry of the stored pair with the
    // chip's id.
    const category: CategoryFilter = [title, id];
    switch (type) {
      case 'catnav':
        return startSearch(navigation, { c: category });
      case 'q':
        return startSearch(navigation, { q: id, qtitle: title });
      case 'catfilter':
        // The category is in the store before the list screen opens, so that screen finds it there
        // from its first render.
        filter('c', category);
        return openRoute(navigation, 'ItemsListScreen');
      case 'story':
        return openRoute(navigation, 'StoryViewScreen', { id, navigationTitle: title });
      case 'listitem':
        // A second press on a selected chip clears its filter.
        return filter(name, isChipSelected(chip, filterValues) ? '' : id);
      case 'picker':
        return openPicker(chip);
      case 'rangeinput':
        return openRange(chip);
    }
  };
}
