/*
 * Renders up to two icon buttons and leaves their state to the caller: the flags decide which ones
 * exist, and the callbacks do the work. With both flags false, nothing is rendered.
 */
import { useTranslation } from 'react-i18next';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { SearchIcon } from '@/ui/icons/SearchIcon';
import { FilterIcon } from './FilterIcon';

export type SearchAndFiltersProps = {
  showSearch: boolean;
  showFilters: boolean;
  onOpenSearch: () => void;
  onFilterPress: () => void;
};

/** The search and filter icons for a business's ads, shown above them and in the collapsed header. */
export function SearchAndFilters({ showSearch, showFilters, onOpenSearch, onFilterPress }: SearchAndFiltersProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // The fragment leaves the spacing to the row around it: the gap is 12 above the ads and 8 in the
  // collapsed header.
  return (
    <>
      {showSearch && (
        <CAction accessibilityLabel={t('search')} hitSlop={10} onPress={onOpenSearch}>
          <SearchIcon width={20} height={20} fill={colors.text100} />
        </CAction>
      )}
      {showFilters && (
        <CAction accessibilityLabel={t('filters')} hitSlop={10} onPress={onFilterPress}>
          <FilterIcon width={24} height={24} />
        </CAction>
      )}
    </>
  );
}
