import { useNavigation } from '@react-navigation/native';
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { normalizeRowData } from '@/common/options';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type CategoryFilter, changeSearchFilterValue } from '@/store/searchSlice';
import { type OptionsSheetConfig, optionsBottomSheetRef, priceRangeBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { getRangeValue, isChipSelected } from './chipRules';

/** Returns the handler for pressed chips: it starts a search, changes a filter, or opens a story or a sheet. */
export function usePressChip() {
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues);
  const navigation = useNavigation<Navigation>();
  const filter = (filterName: string, filterValue: unknown) =>
    dispatch(changeSearchFilterValue({ filterName, filterValue }));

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

  const openRange = ({ title = '', name1 = '', name2 = '', value1, value2, units, ...chip }: MenuStripChip) => {
    priceRangeBottomSheetRef.current?.open({
      title,
      value1: getRangeValue(value1, filterValues?.[name1]),
      value2: getRangeValue(value2, filterValues?.[name2]),
      units,
      showReset: !!chip.showReset,
      resetLabel: chip.resetLabel,
      onApply: (from, to, unit = '') => {
        filter(name1, from);
        filter(name2, to);
        if (!units) return;
        const isChosen = String(unit) !== String(units.value ?? '');
        // Without bounds, the first unit needs no filter: it is the default.
        if (!from && !to && !Number(unit)) filter(units.name, '');
        else if (from || to || isChosen) filter(units.name, unit);
      },
    });
  };

  return (chip: MenuStripChip) => {
    const { type, id = '', title = '', name = '' } = chip;
    const category: CategoryFilter = [title, id];
    switch (type) {
      case 'catnav':
        return startSearch(navigation, { c: category });
      case 'q':
        return startSearch(navigation, { q: id, qtitle: title });
      case 'catfilter':
        filter('c', category);
        return openRoute(navigation, 'ItemsListScreen');
      case 'story':
        return openRoute(navigation, 'StoryViewScreen', { id, navigationTitle: title });
      case 'listitem':
        return filter(name, isChipSelected(chip, filterValues) ? '' : id);
      case 'picker':
        return openPicker(chip);
      case 'rangeinput':
        return openRange(chip);
    }
  };
}
