/*
 * Shows the regions and their cities on a page of its own, with the list from the route or,
 * failing that, from the server. The outer component gets the list, and `Places` holds the choice,
 * the search and the unfolded region. `multiSelect` is a limit here: without it a tap on a city
 * returns that city at once, and with it taps change a draft that the header button returns. The
 * draft is either a set of cities or the id of one whole region, and choosing one kind replaces
 * the other.
 */
import type { LocationEntry, LocationList } from '@/api/endpoints/LocationList';
import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetLocationListQuery } from '@/api/endpoints/location';
import { layoutAnimate } from '@/common/layoutAnimate';
import { ListBoxSearchBarComponent } from '@/frames/listBox/ListBoxSearchBarComponent';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { RequestPage } from '@/frames/RequestPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import RadioChecked from './radio_checked.svg';
import RadioUnchecked from './radio_unchecked.svg';
import {
  type ChosenPlaces,
  getChosenEntries,
  getPageBlocks,
  getWholeRegion,
  isChosen,
  togglePlace,
} from './locationRules';

/** A page to choose a city; in a multiple choice, several cities or a whole region. */
export default function LocationSelectorScreen() {
  const { locationData: given } = useRouteParams<'LocationSelectorScreen'>();
  // A list from the route makes the request needless; an empty one counts as not given.
  const reply = useGetLocationListQuery({}, { skip: !!given?.[0] });
  const list = given?.[0] ? given : reply.data;

  useEffect(() => layoutAnimate(), []);

  // An empty list is passed on as missing data, not as a list without rows.
  return (
    <RequestPage request={{ ...reply, data: list?.[0] && list }}>{(places) => <Places list={places} />}</RequestPage>
  );
}

function Places({ list }: { list: LocationList }) {
  const { selectedValue, selectValue, multiSelect: limit } = useRouteParams<'LocationSelectorScreen'>();
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Read from the route once, as the start of the draft; the caller hears of changes through
  // `handBack`.
  const [chosen, setChosen] = useState<ChosenPlaces>(selectedValue);
  const [expanded, setExpanded] = useState<number>();
  const [search, setSearch] = useState('');
  const shownSearch = useDeferredValue(search);
  // The id of the region that is chosen as a whole, or undefined when the draft holds single
  // cities or nothing.
  const wholeRegion = getWholeRegion(list, chosen);

  const handBack = (choice: LocationEntry | LocationEntry[] | null) => {
    // A second tap while the page is closing would otherwise return another choice and go back one
    // page too many.
    if (!navigation.isFocused()) return;
    selectValue(choice);
    navigation.goBack();
  };

  const chooseCity = (city: LocationEntry) => {
    if (!limit) return handBack(city);
    // While a whole region is chosen, a tap on a city starts from an empty draft: the region gives
    // way to that one city. Otherwise the city is added to or taken from the others, with `limit`
    // passed along as the most that may be chosen.
    const cities = togglePlace(wholeRegion === undefined ? chosen : undefined, city[1], limit);
    setChosen(cities);
  };

  // The search bar is the first child, so index 0 keeps it in view while the regions scroll under
  // it. A region's name just unfolds it; choosing it whole is left to the radio beside it, which a
  // limit brings in. A second tap on that radio clears the draft.
  return (
    <NavBarScrollView
      stickyHeaderIndices={[0]}
      keyboardShouldPersistTaps="handled"
      rightComponent={
        limit ? (
          <NavigationTextButton label={t('select')} onPress={() => handBack(getChosenEntries(list, chosen))} />
        ) : undefined
      }
    >
      <ListBoxSearchBarComponent value={search} updateValueFct={setSearch} containerStyle={styles.search} />
      <View style={styles.list}>
        {getPageBlocks(list, shownSearch, expanded).map(({ region: [name, id], isExpanded, cities }) => (
          <View key={id}>
            <View style={styles.region}>
              <CAction
                aria-expanded={isExpanded}
                onPress={() => setExpanded(id === expanded ? undefined : id)}
                style={styles.regionName}
              >
                <RightArrow size="24" type={isExpanded ? 'down' : 'right'} />
                <TextWrapper color="text" style={styles.name}>
                  {name}
                </TextWrapper>
              </CAction>
              {!!limit && (
                <CAction
                  accessibilityRole="radio"
                  accessibilityLabel={name}
                  aria-checked={id === wholeRegion}
                  onPress={() => setChosen(id === wholeRegion ? undefined : id)}
                  style={styles.regionRadio}
                >
                  <RadioPicture isChecked={id === wholeRegion} />
                </CAction>
              )}
            </View>
            {isExpanded &&
              cities.map((city) => {
                // The draft holds just the region's id when it is chosen whole, so its cities are
                // marked here without being in the draft.
                const isCityChosen = id === wholeRegion || isChosen(chosen, city[1]);
                return (
                  <CAction
                    key={city[1]}
                    accessibilityRole={limit ? 'checkbox' : 'radio'}
                    aria-checked={isCityChosen}
                    onPress={() => chooseCity(city)}
                    style={styles.city}
                  >
                    <TextWrapper color={isCityChosen ? 'action' : 'text'} style={styles.name}>
                      {city[0]}
                    </TextWrapper>
                    <RadioPicture isChecked={isCityChosen} />
                  </CAction>
                );
              })}
          </View>
        ))}
      </View>
    </NavBarScrollView>
  );
}

/**
 * Just the picture: the state for screen readers is on the `CAction` around it.
 */
function RadioPicture({ isChecked }: { isChecked: boolean }) {
  const { colors } = useAppTheme();
  return isChecked ? <RadioChecked color={colors.textBrand} /> : <RadioUnchecked color={colors.textDisabled} />;
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16 },
  list: { paddingBottom: 30 },
  region: { flexDirection: 'row' },
  regionName: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 52, paddingVertical: 12 },
  regionRadio: { width: 56, alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1, fontSize: 17 },
  city: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 10,
    paddingLeft: 56,
    paddingRight: 18,
  },
});
