/*
 * Draws the brand field and, below it, the models of the chosen brands. Choosing brands in the
 * sheet also prunes the stored models, so that no model stays behind whose brand was taken away.
 * While the form still belongs to the earlier brands, the old models stay visible but disabled,
 * and a retry appears if loading failed.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { IdPair } from '@/api/endpoints/FilterForm';
import { FilterRow } from '../rows/FilterRow';
import {
  buildCompatModelsByBrand,
  buildOneLineSummary,
  FILTER_KEYS,
  flattenCompatData,
  getEntries,
  getSelectedLabels,
  getSheetLimit,
} from '../filterRules';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { FormRetry } from '../rows/FormRetry';
import { getDataMap } from '@/common/getDataMap';
import { ListFilter } from '../rows/ListFilter';
import { PickerField } from '../rows/PickerField';
import { getOfferedIds, getRemovedIds, pruneChoices, toChoices } from '../pruneChoices';
import type { SectionProps, WithDependentRows, WithMultiSelect } from '../rows/rowProps';
import { SectionHeading } from '../rows/SectionHeading';
import { WaitingPart } from '../rows/WaitingPart';

const { BRAND_ID, MODEL_ID } = FILTER_KEYS;

/** The category's brands and, once one is chosen, their models. */
export function BrandModelFilter({
  filters,
  filterValues,
  setFilterKey,
  multiSelectBottomSheetRef,
  isOld,
  retry,
}: SectionProps & WithMultiSelect & WithDependentRows) {
  // This hook has to stay above the return for forms without brands, so that hooks run in the same
  // order on each render.
  const { t } = useTranslation();
  // The order in the form counts: brands first, models second.
  const [brandRow, modelRow] = filters.brand ?? [];
  if (!brandRow) return null;

  const chosen = toChoices(filterValues[brandRow.name]);
  const labels = buildOneLineSummary(getSelectedLabels(chosen, getDataMap(brandRow.data)));
  // Models come either as entries by brand, which are flattened for the list, or as a plain map of
  // options.
  const models = getEntries(modelRow);
  const modelOptions = models ? flattenCompatData(models) : getDataMap(modelRow?.data);

  // Example: brands 1 and 2 are chosen and the sheet returns only 1. Then 2 is removed, the stored
  // models that were offered under 2 are dropped, and those of brand 1 stay.
  const chooseBrands = (brands: IdPair[]) => {
    const removed = getRemovedIds(chosen, brands);
    const kept = pruneChoices(filterValues[MODEL_ID], getOfferedIds(removed, buildCompatModelsByBrand(models)));
    // Brands are stored before models, as storing brands can itself remove the models.
    // `filterValues` is still that of this render, so `kept` comes from the choice before the
    // change.
    setFilterKey(brandRow.name, brands);
    // Without brands, `setFilterKey` has removed the models already.
    if (kept && brands.length) setFilterKey(MODEL_ID, kept);
  };

  const openSheet = () =>
    multiSelectBottomSheetRef?.current?.open({
      title: brandRow.title,
      data: brandRow.data,
      popularData: brandRow.popular_brands,
      selectedValue: chosen,
      multiSelect: getSheetLimit(brandRow),
      selectValue: chooseBrands,
    });

  // Models need a row in the form, a chosen brand and at least one option. The reset stores only
  // an empty brand list and relies on `setFilterKey` to remove the models with it.
  return (
    <FilterSectionBlock>
      <FilterRow gap={16}>
        <SectionHeading
          isSmall
          title={brandRow.title}
          canReset={chosen.length > 0}
          onReset={() => setFilterKey(brandRow.name, [])}
        />
        <PickerField name={brandRow.title} text={labels || t('all')} isChosen={chosen.length > 0} onPress={openSheet} />
      </FilterRow>
      {modelRow && chosen.length > 0 && Object.keys(modelOptions).length > 0 && (
        <View style={styles.models}>
          <WaitingPart isWaiting={isOld(BRAND_ID)}>
            <ListFilter
              item={{
                ...modelRow,
                data: modelOptions,
                modelsByBrand: models && buildCompatModelsByBrand(models),
              }}
              filterValues={filterValues}
              setFilterKey={setFilterKey}
              isListElement
              multiSelectBottomSheetRef={multiSelectBottomSheetRef}
            />
          </WaitingPart>
        </View>
      )}
      {retry && isOld(BRAND_ID) && (
        <View style={styles.models}>
          <FormRetry onPress={retry} />
        </View>
      )}
    </FilterSectionBlock>
  );
}

const styles = StyleSheet.create({ models: { marginTop: 16 } });
