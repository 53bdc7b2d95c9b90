/*
 * Draws the first block of the filters: the control for the view, the field for the category and
 * the show-only switches. The view and the switches change single keys through `setFilterKey`,
 * while a new category replaces all values at once through `setFilterValues`. Only the switches
 * wait for the new form, so view and category stay usable while it loads.
 */
import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { SectionItemsOptions } from '@/api/endpoints/SectionItemsReply';
import type { Id } from '@/api/replies';
import type { FilterValues, ViewType } from '@/store/searchSlice';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { CardModeIcon } from '../viewMode/CardModeIcon';
import type { CategorySheetHandle } from '../category/CategoryBottomSheet';
import type { CategoryChoice } from '../category/categoryEntries';
import { FilterRow } from '../rows/FilterRow';
import { FILTER_KEYS, formatCategoryLabel, getCurrentCategoryId } from '../filterRules';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { ListModeIcon } from '../viewMode/ListModeIcon';
import { MapModeIcon } from '../viewMode/MapModeIcon';
import { PickerField } from '../rows/PickerField';
import type { SectionProps } from '../rows/rowProps';
import { ShowOnlyFilters } from './ShowOnlyFilters';
import { WaitingPart } from '../rows/WaitingPart';

type FilterHeaderProps = SectionProps & {
  setFilterValues: (values: FilterValues) => void;
  setHasChanged: (hasChanged: boolean) => void;
  options?: SectionItemsOptions;
  /** The form still belongs to another category. */
  isFormOld?: boolean;
  categoryBottomSheetRef: RefObject<CategorySheetHandle | null>;
  /** The only categories to choose from, for the ads of one seller. */
  businessCategoryIds?: Id[];
};

const CARD_PADDING = 36;

/**
 * The map has to stay last, because `getViews` cuts it off by position.
 */
const views = [
  { type: 'gallery', title: 'cardView', Icon: CardModeIcon },
  { type: 'list', title: 'listView', Icon: ListModeIcon },
  { type: 'map', title: 'mapView', Icon: MapModeIcon },
] as const;

/** The views that the category offers: list, gallery, map. */
function getViews({ needsPhotos, mapView }: SectionItemsOptions, current?: ViewType) {
  // Without photos or a map there is nothing to choose, so no control is drawn. If the gallery is
  // already on, the control stays, as there would be no way back to the list otherwise.
  // `needsPhotos` goes through `Number`, so '1' counts like 1 and a missing value fails the test.
  if (!(Number(needsPhotos) > 0 || mapView || current === 'gallery')) return [];
  // Without a map this leaves gallery and list.
  return mapView ? views : views.slice(0, 2);
}

/** The first block: how the results are shown, the category, and the switches that all categories have. */
export function FilterHeader({
  filters,
  filterValues,
  setFilterKey,
  setFilterValues,
  setHasChanged,
  options = {},
  isFormOld = false,
  categoryBottomSheetRef,
  businessCategoryIds,
}: FilterHeaderProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // The categories may not have arrived yet, so `data` is read with `?.` below.
  const { data } = useGetAppInitQuery({});
  const { viewType, q = '' } = filterValues;
  const offered = getViews(options, viewType);
  const category = formatCategoryLabel(filterValues, options.categoryTitle, data?.categories);

  // Other categories have other filters, so only the search text and the view stay.
  const selectCategory = (c: CategoryChoice) => {
    // Compared as strings, so 12 and '12' are the same category. Choosing the current one again
    // must not wipe the other filters or mark them as changed.
    if (String(c[1]) === String(getCurrentCategoryId(filterValues))) return;
    // This is the complete new set: every key not named here is gone. The map falls back to the
    // list, since the new category may not offer it; the gallery stays, and a missing view becomes
    // the list.
    setFilterValues({ c, q, viewType: !viewType || viewType === 'map' ? 'list' : viewType });
    setHasChanged(true);
  };

  // The sheet gets the current values to start from and, for the ads of one seller, the categories
  // it may show.
  const openCategories = () =>
    categoryBottomSheetRef.current?.open({
      selectValue: selectCategory,
      filterValues,
      allowedCategoryIds: businessCategoryIds,
    });

  // `findIndex` gives -1 when no view is stored or the stored one isn't offered; `Math.max` turns
  // that into 0, the first segment. Positions refer to `offered`, so a press has to be looked up
  // there and not in `views`.
  return (
    <FilterSectionBlock isFirstElement>
      <FilterRow gap={32}>
        {offered.length > 0 && (
          <SegmentedControl
            options={offered.map(({ type, title, Icon }) => ({
              title: t(title),
              icon: <Icon isDisabled={type !== viewType} />,
            }))}
            selectedIndex={Math.max(
              0,
              offered.findIndex(({ type }) => type === viewType),
            )}
            onOptionPress={(index) => setFilterKey(FILTER_KEYS.VIEW_TYPE, offered[index].type)}
            backgroundColor={colors.bgSecondary}
            optionTextColor={colors.text300}
            selectedBackgroundColor={colors.bgPrimary}
            selectedTextColor={colors.text100}
            containerHeight={48}
            optionTextType="p-sm"
            widthDiff={CARD_PADDING}
          />
        )}
        {filters.category && (
          <FilterRow gap={10}>
            <KText {...hiddenFromScreenReaders} type="h-sm" style={{ color: colors.text200 }}>
              {filters.category.title}
            </KText>
            <PickerField
              name={filters.category.title}
              isChosen={!!category}
              text={category || t('all_categories')}
              onPress={openCategories}
            />
          </FilterRow>
        )}
        {filters.show_only && (
          <WaitingPart isWaiting={isFormOld}>
            <ShowOnlyFilters filters={filters} filterValues={filterValues} setFilterKey={setFilterKey} />
          </WaitingPart>
        )}
      </FilterRow>
    </FilterSectionBlock>
  );
}
