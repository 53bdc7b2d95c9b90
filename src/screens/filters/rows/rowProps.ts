import type { RefObject } from 'react';
import type { FilterForm } from '@/api/endpoints/FilterForm';
import type { FilterValues } from '@/store/searchSlice';
import type { MultiSelectHandle } from '../multiSelect/MultiSelectBottomSheet';
import type { FilterState } from '../useFilterState';

/** What a row needs to show its choice and to store another. */
export type RowProps = { filterValues: FilterValues; setFilterKey: FilterState['setFilterKey'] };

/** Of a part of the form that finds its own rows. */
export type SectionProps = RowProps & { filters: FilterForm };

/** For rows whose options depend on another row's choice: they wait while the form still fits the choice before. */
export type WithDependentRows = {
  isOld: (...keys: string[]) => boolean;
  /** Asks for the form once more; only after that has failed. */
  retry?: () => void;
};

/** For rows whose options may be too many to show in place. */
export type WithMultiSelect = { multiSelectBottomSheetRef?: RefObject<MultiSelectHandle | null> };
