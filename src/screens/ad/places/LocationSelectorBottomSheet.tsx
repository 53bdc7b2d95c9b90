/*
 * Shows regions with their cities in a sheet that other code opens through
 * `locationSelectorBottomSheetRef`. Opening stores the arguments and folds all regions; a first
 * timer then unfolds the region of the current choice, and a second one scrolls to its first
 * chosen row. Taps in a multiple choice change a draft in `chosen`, which is handed back on
 * "Save", while a single choice is handed back at once. Both go through `handBack`, which closes
 * the sheet before it calls `selectValue`.
 */
import type { LocationEntry } from '@/api/endpoints/LocationList';
import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetLocationListQuery } from '@/api/endpoints/location';
import { ListBoxSearchBarComponent } from '@/frames/listBox/ListBoxSearchBarComponent';
import { RequestContent } from '@/frames/RequestContent';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { locationSelectorBottomSheetRef, type LocationSelectorOpenArgs } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useStyles } from '@/ui/theme/useStyles';
import { LocationCityRow } from './LocationCityRow';
import { LocationRegionRow } from './LocationRegionRow';
import {
  areAllChosen,
  type ChosenPlaces,
  findChosenRegion,
  getChosenCities,
  getRegionBlocks,
  getRegions,
  isChosen,
  toggleCities,
  togglePlace,
} from './locationRules';

/** In ms: the sheet has opened by then, and the chosen region can unfold. */
const SETTLING_TIME = 300;
/** In ms: by then the unfolded rows can be measured. */
const DRAWING_TIME = 600;
/**
 * Space left over the first chosen row after scrolling: a row at 640 scrolls the list to 540, a
 * row at 60 leaves it at 0.
 */
const ROOM_ABOVE = 100;

/** The unfolded region: one that people opened, the one with the choice, or none. */
type Expanded = number | 'chosen' | undefined;

/** The sheet to choose one city or several. Each screen that opens it mounts one. */
export function LocationSelectorBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const reply = useGetLocationListQuery({});
  const { sheetRef, open, close } = useDelayedOpen();
  const [args, setArgs] = useState<LocationSelectorOpenArgs>();
  // A draft that starts from the caller's `selectedValue`. Cancelling drops it, since the next
  // opening sets it again.
  const [chosen, setChosen] = useState<ChosenPlaces>();
  const [search, setSearch] = useState('');
  const [expanded, setExpanded] = useState<Expanded>();
  // Regions folded during a search. They are kept apart from `expanded`, which allows one open
  // region, because a search can have several open.
  const [closedByHand, setClosedByHand] = useState<readonly number[]>([]);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  // True from the opening until the list has scrolled to the choice or people have folded or
  // unfolded a region themselves.
  const isScrollDue = useRef(false);
  /** One choice for each opening, also when a second tap comes while the sheet closes. */
  const isDone = useRef(false);
  const scrollView = useRef<BottomSheetScrollViewMethods>(null);
  const rows = useRef<View>(null);
  const firstChosenRow = useRef<View>(null);

  const isMany = !!args?.multiSelect;
  // The opener's list wins if it has regions; otherwise the requested one is used.
  const list = getRegions(args?.locationData) ? args?.locationData : reply.data;
  const regions = getRegions(list);
  // 'chosen' is looked up on each render, so it also works when the list arrives after the timer
  // has fired. It follows the value given at the opening and not the draft, so ticking cities
  // doesn't make another region unfold.
  const expandedRegion = expanded === 'chosen' ? findChosenRegion(list, args?.selectedValue) : expanded;
  // Typing stays fast while the rows follow a moment later.
  const shownSearch = useDeferredValue(search);
  const blocks = list ? getRegionBlocks(list, { search: shownSearch, expanded: expandedRegion, closedByHand }) : [];
  // With a single region its header is left out, and its cities are shown without indent whether
  // it is unfolded or not.
  const isFlat = regions?.length === 1;
  // Cities of folded regions have no row to measure, so they are passed over.
  const firstChosen = blocks
    .flatMap(({ isExpanded, cities }) => (isExpanded || isFlat ? cities : []))
    .find(([, id]) => isChosen(chosen, id));

  // Runs on opening and on dismissal. Clearing the timer keeps an earlier opening from unfolding a
  // region in a sheet that has closed or opened anew.
  const fold = () => {
    clearTimeout(settling.current);
    isScrollDue.current = false;
    setExpanded(undefined);
    setClosedByHand([]);
  };

  useSheetReference(locationSelectorBottomSheetRef, {
    open: (next) => {
      // Has to come first, because it also resets `isScrollDue`, which is set to true further
      // down.
      fold();
      isDone.current = false;
      setArgs(next);
      setChosen(next.selectedValue);
      setSearch('');
      isScrollDue.current = true;
      settling.current = setTimeout(() => {
        scrollView.current?.scrollTo({ y: 0, animated: false });
        setExpanded('chosen');
      }, SETTLING_TIME);
      open();
    },
    close,
  });

  useEffect(() => () => clearTimeout(settling.current), []);

  // Each change of the region, the list or the draft starts the wait again, so the measuring
  // happens after the rows have stopped changing. With the list at hand, that is about 900 ms
  // after the opening: 300 to unfold and 600 to draw.
  useEffect(() => {
    if (!isScrollDue.current || expandedRegion === undefined) return;
    const timer = setTimeout(() => {
      isScrollDue.current = false;
      if (!rows.current) return;
      // The position is measured from the container of all rows, which is kept as a native view by
      // `collapsable={false}`.
      firstChosenRow.current?.measureLayout(rows.current, (_, y) =>
        scrollView.current?.scrollTo({ y: Math.max(y - ROOM_ABOVE, 0), animated: true }),
      );
    }, DRAWING_TIME);
    return () => clearTimeout(timer);
  }, [expandedRegion, list, chosen]);

  const changeSearch = (text: string) => {
    setSearch(text);
    // An emptied search forgets which regions were folded, so the next search starts afresh.
    if (!text.trim()) setClosedByHand([]);
  };

  const toggleRegion = (id: number, isExpanded: boolean) => {
    // Once people move through the list themselves, a scroll that is still due would pull it away
    // from them.
    isScrollDue.current = false;
    // Compares with `expandedRegion`, because `expanded` may be the word 'chosen' instead of an
    // id. Opening one region closes the other.
    if (!search.trim()) setExpanded(id === expandedRegion ? undefined : id);
    else setClosedByHand(isExpanded ? [...closedByHand, id] : closedByHand.filter((closed) => closed !== id));
  };

  const cancel = () => {
    Keyboard.dismiss();
    close();
  };

  const handBack = (choice: LocationEntry | LocationEntry[] | null) => {
    // The mark is set before closing and is removed by the next opening, so a quick second tap
    // can't call `selectValue` again.
    if (isDone.current) return;
    isDone.current = true;
    cancel();
    args?.selectValue(choice);
  };

  const chooseCity = (city: LocationEntry) => {
    if (isMany) setChosen(togglePlace(chosen, city[1]));
    else handBack(city);
  };

  const selectMultiValues = () => handBack(list ? getChosenCities(list, chosen) : null);

  // `regions` replaces the reply's data, so a list from the opener is shown in the same way as a
  // requested one. A tap on a region's name toggles the cities of its block in a multiple choice
  // and unfolds it in a single one. The footer keeps 20 below its buttons, or the whole safe area
  // on iOS if that is larger: 34 gives 34, 0 gives 20.
  return (
    <KBottomSheet
      ref={sheetRef}
      name="locationSelectorBottomSheet"
      snapPoints={['100%']}
      enableDynamicSizing={false}
      enableOverDrag={false}
      topInset={top}
      handleColor="text400"
      onDismiss={fold}
    >
      <KText type="h-xl" accessibilityRole="header" style={styles.title}>
        {t('location')}
      </KText>
      <RequestContent request={{ ...reply, data: regions }}>
        {() => (
          <>
            <ListBoxSearchBarComponent
              isBottomSheetInput
              value={search}
              updateValueFct={changeSearch}
              containerStyle={styles.search}
            />
            <KBottomSheetScrollView ref={scrollView} style={styles.list} contentContainerStyle={styles.content}>
              <View ref={rows} collapsable={false}>
                {blocks.map(({ region, isExpanded, cities }) => (
                  <View key={region[1]}>
                    {!isFlat && (
                      <LocationRegionRow
                        name={region[0]}
                        isMany={isMany}
                        isChosen={areAllChosen(cities, chosen)}
                        isExpanded={isExpanded}
                        onChoose={() =>
                          isMany ? setChosen(toggleCities(chosen, cities)) : toggleRegion(region[1], isExpanded)
                        }
                        onToggle={() => toggleRegion(region[1], isExpanded)}
                      />
                    )}
                    {(isFlat || isExpanded) &&
                      cities.map((city) => (
                        <LocationCityRow
                          key={city[1]}
                          ref={city === firstChosen ? firstChosenRow : undefined}
                          name={city[0]}
                          isMany={isMany}
                          isChosen={isChosen(chosen, city[1])}
                          isIndented={!isFlat}
                          onPress={() => chooseCity(city)}
                        />
                      ))}
                  </View>
                ))}
              </View>
            </KBottomSheetScrollView>
          </>
        )}
      </RequestContent>
      {isMany && (
        <View style={[styles.footer, { paddingBottom: Platform.OS === 'ios' ? Math.max(bottom, 20) : 20 }]}>
          <KButton type="tertiary" title={t('cancel')} numberOfLines={1} style={styles.button} onPress={cancel} />
          <KButton
            type="primary"
            title={t('save')}
            isDisabled={!regions}
            numberOfLines={1}
            style={styles.button}
            onPress={selectMultiValues}
          />
        </View>
      )}
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    title: { color: colors.text100, paddingHorizontal: 20, marginTop: 6 },
    search: { paddingHorizontal: 20 },
    list: { flex: 1 },
    content: { paddingHorizontal: 20, paddingBottom: 30 },
    footer: {
      flexDirection: 'row',
      gap: 12,
      paddingTop: 12,
      paddingHorizontal: 20,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border100,
    },
    button: { flex: 1 },
  });
