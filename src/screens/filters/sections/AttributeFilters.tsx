/*
 * Turns the form's `attr` into titled blocks of filters. The list is first brought into one shape,
 * sections with rows, then each row is drawn by its type, and sections where nothing could be
 * drawn are left out.
 */
import type { ReactNode } from 'react';
import { type AttributeSection, FILTER_TYPES, type FilterForm, type FilterFormRow } from '@/api/endpoints/FilterForm';
import { isRecord } from '@/common/isRecord';
import { FilterRadioGroup } from '../rows/FilterRadioGroup';
import { FilterRow } from '../rows/FilterRow';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { ListFilter } from '../rows/ListFilter';
import { RangeIntFilter } from '../rows/RangeIntFilter';
import { RangeListFilter } from '../rows/RangeListFilter';
import type { SectionProps, WithMultiSelect } from '../rows/rowProps';

/**
 * An entry counts as a section only with a title that isn't empty. The check for a missing entry
 * comes first, since `in` throws on undefined or null.
 */
const isSection = (entry: FilterFormRow | AttributeSection | undefined): entry is AttributeSection =>
  !!entry && 'sectionTitle' in entry && !!entry.sectionTitle;

/** `filterFormShape` can't check `data`: in a section it holds rows, in a row it holds options. */
const rowsOf = ({ data }: AttributeSection) => Object.values(data ?? {}).filter(isRecord);

/** Rows come in titled sections, or without any. */
function getAttributeSections(attributes: FilterForm['attr']): AttributeSection[] {
  if (!Array.isArray(attributes) || !attributes.length) return [];
  // The first entry decides for the whole list. A list that starts with a plain row is wrapped
  // whole: [a, b] becomes one untitled section with the rows a and b.
  return isSection(attributes[0]) ? (attributes as AttributeSection[]) : [{ data: attributes as FilterFormRow[] }];
}

/** The filters of this category, besides those that all categories have. */
export function AttributeFilters({ filters, multiSelectBottomSheetRef, ...props }: SectionProps & WithMultiSelect) {
  // Draws a row by its type. Unknown types give null, so a form with a new type still shows its
  // other rows.
  const drawRow = (row: FilterFormRow): ReactNode => {
    switch (row.type) {
      case FILTER_TYPES.RANGE_INT:
        return (
          <RangeIntFilter {...props} key={row.name} title={row.title} ranges={[{ rangeValues: row }]} isListElement />
        );
      case FILTER_TYPES.LIST:
        return (
          <ListFilter {...props} key={row.name} item={row} multiSelectBottomSheetRef={multiSelectBottomSheetRef} />
        );
      case FILTER_TYPES.RANGE_LIST:
        return <RangeListFilter {...props} key={row.name} item={row} />;
      case FILTER_TYPES.RADIOGROUP:
        return (
          <FilterSectionBlock key={row.name} isInner>
            <FilterRadioGroup {...props} row={row} />
          </FilterSectionBlock>
        );
      default:
        return null;
    }
  };

  return getAttributeSections(filters.attr).map((section, i) => {
    const sectionTitle = String(section.sectionTitle ?? '');
    // Nulls go before the count, so a section that has only rows of unknown types is dropped along
    // with its title.
    const rows = rowsOf(section).map(drawRow).filter(Boolean);
    if (!rows.length) return null;
    // A title that starts with an underscore isn't shown but still serves as the key; without a
    // title the position does.
    return (
      <FilterSectionBlock key={sectionTitle || i} title={sectionTitle.startsWith('_') ? undefined : sectionTitle}>
        <FilterRow gap={32}>{rows}</FilterRow>
      </FilterSectionBlock>
    );
  });
}
