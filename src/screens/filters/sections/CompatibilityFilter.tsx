/*
 * Draws the brands, models and generations that a part has to fit, where each level depends on the
 * one above. A change runs downwards: `chooseBrands` prunes the models and hands them to
 * `chooseModels`, which prunes the generations. Model and generation rows are drawn as a
 * `ListFilter` that waits while the form is old; other rows get a plain field that opens the
 * sheet.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { DependentRow, IdPair } from '@/api/endpoints/FilterForm';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { FilterRow } from '../rows/FilterRow';
import {
  buildCompatGenerationsByModel,
  buildCompatModelsByBrand,
  FILTER_KEYS,
  flattenCompatData,
  getEntries,
  getSelectedLabels,
} from '../filterRules';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { FormRetry } from '../rows/FormRetry';
import { getDataMap } from '@/common/getDataMap';
import { ListFilter, type ListRow } from '../rows/ListFilter';
import { PickerField } from '../rows/PickerField';
import { type Choices, getOfferedIds, getRemovedIds, pruneChoices, toChoices } from '../pruneChoices';
import type { SectionProps, WithDependentRows, WithMultiSelect } from '../rows/rowProps';
import { SectionHeading } from '../rows/SectionHeading';
import { WaitingPart } from '../rows/WaitingPart';

const { COMPAT_BRAND_ID: BRANDS, COMPAT_MODEL_ID: MODELS, COMPAT_GENERATION_ID: GENERATIONS } = FILTER_KEYS;

/** The models whose generations are listed, as the groups of the sheet. */
function getModelGroups(modelRow?: DependentRow, generationRow?: DependentRow): IdPair[] | undefined {
  const models = getEntries(modelRow);
  if (!models) return undefined;
  // Turns the pairs around to look up names by id: ['M1', 7] becomes 7 → 'M1'.
  const names = new Map(models.flatMap((entry) => entry.models ?? []).map(([name, id]) => [id, name]));
  // Groups follow the order of the generation entries. An entry with `model_id` 7 gives ['M1', 7];
  // one whose model is missing or has no known name gives no group.
  return (getEntries(generationRow) ?? []).flatMap(({ model_id: id }) => {
    const name = id === undefined || id === null ? undefined : names.get(id);
    return id === undefined || name === undefined ? [] : [[name, id] satisfies IdPair];
  });
}

/** The cars that a part has to fit: brands, models and generations. */
export function CompatibilityFilter({
  filters,
  filterValues,
  setFilterKey,
  multiSelectBottomSheetRef,
  isOld,
  retry,
}: SectionProps & WithMultiSelect & WithDependentRows) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { options, data: rows } = filters.compat ?? {};
  // Without a list of rows nothing is drawn. The hooks above have to run before this return.
  if (!Array.isArray(rows)) return null;

  // Rows are found by name, not by position. `drawRow` later compares with these very objects, so
  // they must not be copied.
  const modelRow = rows.find(({ name }) => name === MODELS);
  const generationRow = rows.find(({ name }) => name === GENERATIONS);
  const modelsByBrand = buildCompatModelsByBrand(getEntries(modelRow));
  const generationsByModel = buildCompatGenerationsByModel(getEntries(generationRow));

  // Example: models 7 and 8 are stored and the new choice is only 7. Then 8 is lost, the
  // generations offered under 8 are dropped, and those of 7 are stored again after the models.
  const chooseModels = (models: Choices) => {
    const lostModels = getRemovedIds(filterValues[MODELS], models);
    const generations = pruneChoices(filterValues[GENERATIONS], getOfferedIds(lostModels, generationsByModel));
    setFilterKey(MODELS, models);
    // Without models, `setFilterKey` has removed the generations already.
    if (generations && models.length) setFilterKey(GENERATIONS, generations);
  };

  const chooseBrands = (brands: IdPair[]) => {
    const lostBrands = getRemovedIds(filterValues[BRANDS], brands);
    const models = pruneChoices(filterValues[MODELS], getOfferedIds(lostBrands, modelsByBrand));
    setFilterKey(BRANDS, brands);
    // Goes through `chooseModels` and not straight to `setFilterKey`: it compares with the models
    // of this render, from before the change, so models lost with their brand take their
    // generations along.
    if (models && brands.length) chooseModels(models);
  };

  // Only brands need the cascade here; a choice in any other row drawn this way is stored as it
  // is.
  const openSheet = (row: DependentRow) =>
    multiSelectBottomSheetRef?.current?.open({
      title: row.title,
      data: row.data,
      selectedValue: filterValues[row.name],
      multiSelect: row.multiselect ?? 0,
      selectValue: row.name === BRANDS ? chooseBrands : (choice) => setFilterKey(row.name, choice),
    });

  // `setFilterKey` is wrapped so that a new choice of models also prunes the generations. The list
  // itself needn't know about this.
  const drawDependentRow = (item: ListRow, ...dependsOn: string[]) => (
    <WaitingPart key={item.name} isWaiting={isOld(...dependsOn)}>
      <ListFilter
        item={item}
        filterValues={filterValues}
        setFilterKey={(name, value) => (name === MODELS ? chooseModels(toChoices(value)) : setFilterKey(name, value))}
        isListElement
        multiSelectBottomSheetRef={multiSelectBottomSheetRef}
      />
    </WaitingPart>
  );

  const drawRow = (row: DependentRow) => {
    // A row without entries or options is left out, for example models before any are offered.
    const entries = getEntries(row);
    if (!Object.keys(entries ?? getDataMap(row.data)).length) return null;
    if (row === modelRow) return drawDependentRow({ ...row, data: flattenCompatData(entries), modelsByBrand }, BRANDS);
    // Generations wait for both brands and models. They use the sheet's grouping one level lower:
    // `brandList` holds models here, and `modelsByBrand` holds the generations of each model.
    if (row === generationRow) {
      const brandList = getModelGroups(modelRow, generationRow);
      const data = flattenCompatData(entries);
      return drawDependentRow({ ...row, data, modelsByBrand: generationsByModel, brandList }, BRANDS, MODELS);
    }

    const labels = getSelectedLabels(toChoices(filterValues[row.name]), getDataMap(row.data));
    return (
      <FilterRow key={row.name} gap={16}>
        <KText type="h-sm" style={{ color: colors.text200 }}>
          {row.title}
        </KText>
        <PickerField name={row.title} text={labels || t('all')} isChosen={!!labels} onPress={() => openSheet(row)} />
      </FilterRow>
    );
  };

  // The reset is offered as soon as any of the three levels has an entry. It stores only an empty
  // brand list and counts on `setFilterKey` to clear the levels below.
  return (
    <FilterSectionBlock>
      <FilterRow gap={16}>
        <View style={styles.heading}>
          <SectionHeading
            title={options?.title}
            canReset={[BRANDS, MODELS, GENERATIONS].some((key) => filterValues[key] !== undefined)}
            onReset={() => setFilterKey(BRANDS, [])}
          />
        </View>
        {rows.map(drawRow)}
        {retry && isOld(BRANDS, MODELS) && <FormRetry onPress={retry} />}
      </FilterRow>
    </FilterSectionBlock>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: 8 } });
