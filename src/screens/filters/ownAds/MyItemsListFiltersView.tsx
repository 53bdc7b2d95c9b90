/*
 * Lets a person filter their own ads by category, place and three tick boxes. The route's
 * `filterParams` seed a local draft, `values`; the category list, the place sheet and the boxes
 * all write to it through `change`. Nothing reaches the caller until the header button runs
 * `finish`, which passes on either the draft or the empty filters and goes back. Leaving the
 * screen in another way drops the draft.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetLocationListQuery } from '@/api/endpoints/location';
import type { Id } from '@/api/replies';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import { locationSelectorBottomSheetRef } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { TooltipProvider } from '@/ui/tooltips/TooltipProvider';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { CheckBoxBlock } from './CheckBoxBlock';
import { FilterRow } from '../rows/FilterRow';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { areOwnAdsFiltersActive, noOwnAdsFilters, type OwnAdsFilters, readOwnAdsFilters } from './ownAdsFilters';
import { PickerField } from '../rows/PickerField';
import { getCategoryTitle, withAllCategories } from '../category/withAllCategories';

/**
 * Each `key` names the field of `OwnAdsFilters` that its box reads and writes. `as const` keeps
 * the keys as literal types, so `values[key]` type-checks.
 */
const boxes = [
  { key: 'rep', title: 'ready_for_republishing', description: 'ready_for_republishing_description' },
  { key: 'ren', title: 'ready_for_renewal', description: 'ready_for_renewal_description' },
  { key: 'pa', title: 'paid_ads', description: 'paid_ads_description' },
] as const;

/** The filters of the person's own ads. */
export default function MyItemsListFiltersView() {
  const { filterParams, categoryList, setFilterParams } = useRouteParams<'MyItemsListFilters'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  const { data: places = {} } = useGetLocationListQuery({});
  // The initialiser runs on the first render only, so later changes to `filterParams` don't touch
  // the draft. Gaps are filled in: { rep: 1 } becomes c -1, n 0, rep 1, ren 0, pa 0.
  const [values, setValues] = useState(() => readOwnAdsFilters(filterParams));
  // Goes from false to true and not back: ticking a box and unticking it again still counts as a
  // change.
  const [hasChanged, setHasChanged] = useState(false);

  const categories = withAllCategories(t('all_categories'), categoryList);
  // The id in `values.n` may not be a number yet, hence the conversion before the strict
  // comparison. While the list is loading, or if no place matches, `place` is undefined and the
  // field shows the text for everywhere.
  const place = Object.values(places)
    .flat()
    .find(([, id]) => id === Number(values.n))?.[0];
  // Judges the filters the screen was opened with, not the draft.
  const isActive = areOwnAdsFiltersActive(readOwnAdsFilters(filterParams));
  // Decides what the header button does. Opened with rep 1 and left alone, it resets; after the
  // first change it applies the draft instead.
  const canReset = isActive && !hasChanged;

  const change = (changed: Partial<OwnAdsFilters>) => {
    // Merges into the latest state rather than this render's `values`, since the callbacks given
    // to the list screen and the sheet may run after a later render.
    setValues((latest) => ({ ...latest, ...changed }));
    setHasChanged(true);
  };

  const finish = () => {
    // Going back takes the focus away, so a quick second press ends here instead of going back
    // twice.
    if (!navigation.isFocused()) return;
    // The condition is the reverse of the button's `disabled`. With rep 1 applied and no change,
    // the caller gets `noOwnAdsFilters`; with a change, it gets the draft.
    if (hasChanged || canReset) setFilterParams(canReset ? noOwnAdsFilters : values);
    navigation.goBack();
  };

  const openCategories = () =>
    openRoute('ListBoxScreen', {
      navigationTitle: t('category'),
      options: categories,
      selectedOption: values.c,
      selectValue: (category) => change({ c: category as Id }),
    });

  const openPlaces = () =>
    locationSelectorBottomSheetRef.current?.open({
      selectedValue: values.n,
      selectValue: (choice) => {
        // A missing choice or an id that isn't a number leaves the place as it was. The type is
        // tested, not truthiness, so 0, which stands for everywhere, gets through.
        const id = choice?.[1];
        if (typeof id === 'number') change({ n: id });
      },
    });

  return (
    <TooltipProvider>
      <NavBarKeyboardAwareScrollView
        backgroundColor={colors.bgSecondary}
        headerBackgroundColor={colors.bgPrimary}
        rightComponent={
          <NavigationTextButton
            label={t(canReset ? 'reset_filters' : 'apply')}
            disabled={!hasChanged && !isActive}
            onPress={finish}
          />
        }
      >
        <View style={styles.category}>
          <KText {...hiddenFromScreenReaders} type="h-sm" style={styles.label}>
            {t('category')}
          </KText>
          <PickerField
            name={t('category')}
            isChosen
            text={getCategoryTitle(categories, values.c) ?? ''}
            onPress={openCategories}
          />
        </View>
        <FilterSectionBlock>
          <FilterRow gap={16}>
            <KText {...hiddenFromScreenReaders} type="display-lg" style={styles.title}>
              {t('location')}
            </KText>
            <PickerField name={t('location')} text={place ?? t('everywhere')} isChosen={!!place} onPress={openPlaces} />
          </FilterRow>
        </FilterSectionBlock>
        <View style={styles.boxes}>
          {boxes.map(({ key, title, description }) => (
            <CheckBoxBlock
              key={key}
              title={t(title)}
              description={t(description)}
              isChecked={values[key]}
              onToggle={() => change({ [key]: values[key] === 1 ? 0 : 1 })}
            />
          ))}
        </View>
      </NavBarKeyboardAwareScrollView>
      <LocationSelectorBottomSheet />
    </TooltipProvider>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    category: {
      gap: 10,
      paddingVertical: 24,
      paddingHorizontal: 20,
      borderBottomLeftRadius: 12,
      borderBottomRightRadius: 12,
      backgroundColor: colors.bgPrimary,
    },
    label: { color: colors.text200 },
    title: { color: colors.text100 },
    boxes: { marginTop: 16 },
  });
