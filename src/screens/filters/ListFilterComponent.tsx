/*
 * Lays out the filter sections in a scroll view, with the apply button floating above its lower
 * end. `useListFilter` holds the edited values; the sections read them and change them through
 * `setFilterKey`. While the form is old for the chosen category the sections sit in a waiting
 * part, and if loading failed as well, a retry takes their place. Only the apply button calls
 * `applyFilters`.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/frames/header/BackButton';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import type { FilterValues } from '@/store/searchSlice';
import { KButton } from '@/ui/buttons/KButton';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AttributeFilters } from './sections/AttributeFilters';
import { BrandModelFilter } from './sections/BrandModelFilter';
import { CarRegistrationFilter } from './sections/CarRegistrationFilter';
import { CategoryBottomSheet, type CategorySheetHandle } from './category/CategoryBottomSheet';
import { CompatibilityFilter } from './sections/CompatibilityFilter';
import { ConditionFilter } from './sections/ConditionFilter';
import { FilterHeader } from './sections/FilterHeader';
import { FILTER_KEYS } from './filterRules';
import { FilterSectionBlock } from './rows/FilterSectionBlock';
import { FormRetry } from './rows/FormRetry';
import { LocationFilter } from './sections/LocationFilter';
import { MultiSelectBottomSheet, type MultiSelectHandle } from './multiSelect/MultiSelectBottomSheet';
import { PriceFilter } from './sections/PriceFilter';
import { ResetFilters } from '@/ui/buttons/ResetFilters';
import { SortOrderFilter } from './sections/SortOrderFilter';
import { SubTypeFilter } from './sections/SubTypeFilter';
import { type ListFilterOptions, useListFilter } from './useListFilter';
import { WaitingPart } from './rows/WaitingPart';

/**
 * Everything but `applyFilters` goes on to `useListFilter`, so the hook can't apply anything
 * itself.
 */
type ListFilterComponentProps = ListFilterOptions & { applyFilters: (values: FilterValues) => void };

const { CATEGORY, BRAND_ID, COMPAT_BRAND_ID, COMPAT_MODEL_ID } = FILTER_KEYS;

/**
 * Room kept for the floating button. With a bottom distance of 20 the content gets 20 + 60 + 20 =
 * 100 of padding, so the last section can scroll clear of it.
 */
const APPLY_HEIGHT = 60;

/** The filters of a search. "Apply" hands the edited copy to `applyFilters`. */
export function ListFilterComponent({ applyFilters, ...filterOptions }: ListFilterComponentProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  // Both sheets are mounted once, next to the scroll view, and the sections open them through
  // these refs.
  const categoryBottomSheetRef = useRef<CategorySheetHandle>(null);
  const multiSelectBottomSheetRef = useRef<MultiSelectHandle>(null);
  const { filters, filterValues, setFilterKey, isOld, hasFailed, ...filter } = useListFilter(filterOptions);
  // The category decides over the whole form: when it is old, all the sections below the header
  // wait, not just the ones that depend on a brand.
  const isFormOld = isOld(CATEGORY);

  const apply = () => {
    // After the first press the screen is no longer focused, so a quick second press neither goes
    // back twice nor applies twice.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    // `filterValues` belongs to the render that made this function, so going back first doesn't
    // lose the edits. Without a change the caller isn't told.
    if (filter.hasChanged) applyFilters(filterValues);
  };

  // With an inset of 34 the button sits 54 from the edge on Android and 34 elsewhere; with no
  // inset it is 20 on both.
  const applyBottom = Platform.OS === 'android' ? bottom + 20 : Math.max(bottom, 20);
  // Each of these three bundles extends the one before: the plain sections, those that open the
  // multi-select sheet, and those that may have to wait for a newer form.
  const section = { filters, filterValues, setFilterKey };
  const listSection = { ...section, multiSelectBottomSheetRef };
  // `retry` is set only after a failure. Say loading failed and only the brand is old: the
  // sections stay, no retry shows on top, and the brand section gets this one. If the category is
  // old too, the retry on top replaces them all.
  const dependentSection = { ...listSection, isOld, retry: hasFailed ? filter.askAgain : undefined };
  // If only the brand or compatibility filters wait for the form, they offer the "try again" themselves.
  const isRetryOnTop = hasFailed && (isFormOld || !isOld(BRAND_ID, COMPAT_BRAND_ID, COMPAT_MODEL_ID));

  return (
    <View style={styles.fill}>
      <NavBarKeyboardAwareScrollView
        navBarTitleType="h-3xl"
        backgroundColor={colors.bgSecondary}
        headerBackgroundColor={colors.bgPrimary}
        leftHeaderComponent={<BackButton />}
        rightComponent={<ResetFilters disabled={!filter.canReset} onPress={filter.handleResetFilters} />}
        keyboardShouldPersistTaps="handled"
        closeKeyboardOnScroll={false}
        keyboardDismissMode="interactive"
        needExtraTabBarHeight={false}
        contentContainerStyle={{ paddingBottom: applyBottom + APPLY_HEIGHT + 20 }}
      >
        <FilterHeader
          {...section}
          setFilterValues={filter.setFilterValues}
          setHasChanged={filter.setHasChanged}
          options={filter.options}
          isFormOld={isFormOld}
          categoryBottomSheetRef={categoryBottomSheetRef}
          businessCategoryIds={filterOptions.businessCategoryIds}
        />
        {isRetryOnTop && (
          <FilterSectionBlock>
            <FormRetry onPress={filter.askAgain} />
          </FilterSectionBlock>
        )}
        {!(hasFailed && isFormOld) && (
          <WaitingPart isWaiting={isFormOld}>
            <LocationFilter {...section} />
            <BrandModelFilter {...dependentSection} />
            <SubTypeFilter {...listSection} />
            <CompatibilityFilter {...dependentSection} />
            <SortOrderFilter {...section} />
            <CarRegistrationFilter {...listSection} />
            <PriceFilter {...section} />
            <ConditionFilter {...listSection} />
            <AttributeFilters {...listSection} />
          </WaitingPart>
        )}
      </NavBarKeyboardAwareScrollView>
      <KButton type="primary" title={t('apply')} onPress={apply} style={[styles.apply, { bottom: applyBottom }]} />
      <CategoryBottomSheet ref={categoryBottomSheetRef} />
      <LocationSelectorBottomSheet />
      <MultiSelectBottomSheet ref={multiSelectBottomSheetRef} />
    </View>
  );
}

/**
 * The button is out of the layout flow, which is why the scroll content needs its own padding. Its
 * `bottom` depends on the inset and is added on render.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, apply: { position: 'absolute', left: 20, right: 20 } });
