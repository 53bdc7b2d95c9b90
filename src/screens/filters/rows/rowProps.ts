import type { RefObject } from 'react';
import type { FilterForm } from '@/api/endpoints/FilterForm';
import type { FilterValues } from '@/store/searchSlice';
import type { MultiSelectHandle } from '../multiSelect/MultiSelectBottomSheet';
import type { FilterState } from '../useFilterState';

/** What a row needs to show its choice and to store another. */
export type RowProps = { filterValues: FilterValues; setFilterKey: FilterState['setFilterKey'] };

/** For a section that picks its rows from the form. */
export type SectionProps = RowProps & { filters: FilterForm };

/** For rows whose options depend on another one: they wait while the form still belongs to the previous choice. */
export type WithDependentRows = {
  isOld: (...keys: string[]) => boolean;
  /** Loads the form again; only set after a failure. */
  retry?: () => void;
};

/** For rows whose options may be too many to show in place. */
export type WithMultiSelect = { multiSelectBottomSheetRef?: RefObject<MultiSelectHandle | null> };
