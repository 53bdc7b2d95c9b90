/*
 * Draws one list filter as radio chips, as multi-select chips or as a field that opens the shared
 * sheet, depending on the number of options and on the row's `multi_select`. `ListFilter` builds
 * the map from label to id once and passes it on, so the three forms work on the same options. The
 * chip groups speak in positions while the store holds ids, so both chip forms translate through
 * the order of that map. The sheet form passes the map on whole and adds the groups to sort it by.
 */
import type { DependentRow, IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { useTranslation } from 'react-i18next';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { FilterRow } from './FilterRow';
import { buildOneLineSummary, FILTER_KEYS, getSelectedLabels, getSheetLimit, idOf, LIMITS } from '../filterRules';
import { getDataMap } from '@/common/getDataMap';
import { MultiSelectGroup } from '../chips/MultiSelectGroup';
import { PickerField } from './PickerField';
import { toChoices } from '../pruneChoices';
import { RadioButtonGroup } from '../chips/RadioButtonGroup';
import type { RowProps, WithMultiSelect } from './rowProps';

/** A row whose options may be grouped by brand or model. */
export type ListRow = DependentRow & { brandList?: IdPair[]; modelsByBrand?: Record<string, IdPair[]> };

type ListFilterProps = RowProps & WithMultiSelect & { item: ListRow; isListElement?: boolean };

const { BRAND_ID, MODEL_ID, COMPAT_BRAND_ID, COMPAT_MODEL_ID, COMPAT_GENERATION_ID } = FILTER_KEYS;

/** These always open the sheet, however few options they have. */
const alwaysInSheet: string[] = [MODEL_ID, COMPAT_BRAND_ID, COMPAT_MODEL_ID, COMPAT_GENERATION_ID];

/**
 * One id, or a list that may mix bare ids with pairs of label and id. Values are cast to this
 * without a check at run time.
 */
type Stored = Id | (Id | IdPair)[] | undefined;

/** A choice among options: chips as long as there are few, a field that opens the sheet for more. */
export function ListFilter(props: ListFilterProps) {
  const { item } = props;
  const options = getDataMap(item.data);
  // The comparison is strict: a list with exactly `PICKER_THRESHOLD` options already goes to the
  // sheet.
  const isInline = Object.keys(options).length < LIMITS.PICKER_THRESHOLD && !alwaysInSheet.includes(item.name);

  if (!isInline) return <ListPicker {...props} options={options} />;
  if (item.multi_select && item.multi_select > 0) return <ListChips {...props} options={options} />;
  return <SingleChoice {...props} options={options} />;
}

type PartProps = ListFilterProps & { options: Record<string, Id> };

/**
 * Keys and values of one object come in the same order, so a position stands for both a label and
 * its id. With { New: 5, Used: 7 } and 7 stored, `indexOf` gives 1 and "Used" is selected. Nothing
 * stored gives -1, and a negative index from the group is stored as null.
 */
function SingleChoice({ item, options, filterValues, setFilterKey }: PartProps) {
  const values = Object.values(options);
  return (
    <RadioButtonGroup
      label={item.title}
      options={Object.keys(options)}
      selectedOptionIndex={values.indexOf(filterValues[item.name] as Id)}
      onSelect={(index) => setFilterKey(item.name, index < 0 ? null : values[index])}
    />
  );
}

function ListChips({ item, options, filterValues, setFilterKey }: PartProps) {
  const values = Object.values(options);
  const stored = filterValues[item.name] as Stored;
  // Turns what is stored into positions. Ids that this form doesn't offer are dropped, since -1 is
  // no position that the group could select.
  const chosen = (Array.isArray(stored) ? stored.map(idOf) : [stored]).flatMap((value) => {
    const place = value === undefined ? -1 : values.indexOf(value);
    return place < 0 ? [] : place;
  });
  // The option with id 0 stands for all the others. With { All: 0, A: 3, B: 4 } and [3, 4] stored,
  // `chosen` is [1, 2], `isAll` is true and the group gets [0, 1, 2].
  const allPlace = values.indexOf(0);
  const others = values.filter((value) => value !== 0);
  // The length check matters because `every` is true for an empty list, which would select a lone
  // 0 option.
  const isAll = allPlace >= 0 && others.length > 0 && others.every((value) => chosen.includes(values.indexOf(value)));

  return (
    <MultiSelectGroup
      label={item.title}
      options={Object.keys(options)}
      data={options}
      selectedOptionsIndex={isAll && !chosen.includes(allPlace) ? [allPlace, ...chosen] : chosen}
      onSelect={(places) => {
        // The position of the 0 option is left out, so 0 is never stored here: places [0, 1, 2]
        // become the ids [3, 4] in the example above.
        const choice = places.filter((place) => place !== allPlace).map((place) => values[place]);
        setFilterKey(item.name, choice, item.multi_select);
      }}
    />
  );
}

/** The groups of the options. Brands without a label, as from a link, make no groups. */
function getGroups(item: ListRow, filterValues: RowProps['filterValues']): IdPair[] | undefined {
  // Generations are grouped by models, and those groups have to come with the row.
  if (item.name === COMPAT_GENERATION_ID) return item.brandList;
  // Each kind of model row is grouped by the brands chosen under its own brand key; any other row
  // name finds nothing here.
  const brands = { [MODEL_ID]: filterValues[BRAND_ID], [COMPAT_MODEL_ID]: filterValues[COMPAT_BRAND_ID] }[item.name];
  const named = toChoices(brands).filter((choice) => Array.isArray(choice));
  return named.length ? named : undefined;
}

function ListPicker({
  item,
  options,
  filterValues,
  setFilterKey,
  isListElement = false,
  multiSelectBottomSheetRef,
}: PartProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const stored = filterValues[item.name] as Stored;
  const labels = buildOneLineSummary(getSelectedLabels(stored, options));

  // The ref is optional, so a press does nothing while no sheet is attached. Lists by group go
  // only to the rows that always open the sheet.
  const openSheet = () =>
    multiSelectBottomSheetRef?.current?.open({
      title: item.title,
      data: options,
      selectedValue: stored,
      multiSelect: getSheetLimit(item),
      selectValue: (choice) => setFilterKey(item.name, choice),
      brandList: getGroups(item, filterValues),
      modelsByBrand: alwaysInSheet.includes(item.name) ? item.modelsByBrand : undefined,
    });

  return (
    <FilterRow gap={16}>
      <KText
        {...hiddenFromScreenReaders}
        type={isListElement ? 'h-sm' : 'display-lg'}
        style={{ color: isListElement ? colors.text200 : colors.text100 }}
      >
        {item.title}
      </KText>
      <PickerField name={item.title} text={labels || t('all')} isChosen={!!labels} onPress={openSheet} />
    </FilterRow>
  );
}
