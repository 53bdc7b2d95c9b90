/*
 * Lets people pick a car in three steps, using the same screen for each. The route's parameters
 * tell which step it is: without a brand it lists brands, with a brand its models, and with a
 * model its generations. Each choice pushes the screen again with the new id and name added to the
 * parameters. The last one passes everything to selectValue and then closes the pages above the
 * form.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import {
  type NamePair,
  useGetCarBrandsQuery,
  useGetCarModelGenerationsQuery,
  useGetCarModelsQuery,
} from '@/api/endpoints/posting';
import { ListBoxSearchBarComponent } from '@/frames/listBox/ListBoxSearchBarComponent';
import { filterByLabel } from '@/frames/listBox/listBoxRows';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';

/** With more entries than this, the list can be searched. */
const MANY = 10;

/** Brand, model and generation of a car, each on a page of its own. */
export default function CarCompatSelectorScreen() {
  const params = useRouteParams<'CarCompatSelectorScreen'>();
  const { brandId = '', brandName = '', modelId = '', modelName = '', selectValue } = params;
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  // The skip conditions match the step, so that a page in the usual order requests only the list
  // it shows.
  const brands = useGetCarBrandsQuery({}, { skip: !!brandId });
  const models = useGetCarModelsQuery({ brandId }, { skip: !brandId || !!modelId });
  const generations = useGetCarModelGenerationsQuery({ modelId }, { skip: !modelId });
  const level = modelId ? generations : brandId ? models : brands;
  // Must follow the same step as level above, which supplies the loading state and the retry.
  // Models lie one level deeper in their reply, under its first entry.
  const entries = brandId && !modelId ? models.data?.data?.[0]?.models : (modelId ? generations : brands).data?.data;

  const choose = ([name, id]: NamePair) => {
    // Once the next page is in front, a second tap on this one is ignored, so it can't push
    // another page or select twice.
    if (!navigation.isFocused()) return;
    if (!modelId) {
      const chosen = brandId
        ? { modelId: id, modelName: name, navigationTitle: t('generation') }
        : { brandId: id, brandName: name, navigationTitle: t('model') };
      // The old parameters are spread first, so selectValue and an earlier brand travel on to the
      // next page.
      return openRoute(navigation, 'CarCompatSelectorScreen', { ...params, ...chosen }, { push: true });
    }
    // Ids and names are in the same order: brand, model, generation.
    selectValue([brandId, modelId, id], [brandName, modelName, name]);
    // Closes all pages of the choice. `openRoute` would replace the form's parameters.
    const { routes = [] } = navigation.getState() ?? {};
    // With the routes Home, ItemAddScreen and three pages of this screen, the form is at index 1,
    // so 5 - 1 - 1 = 3 pages are popped.
    const above = routes.length - 1 - routes.findLastIndex((route) => route.name === 'ItemAddScreen');
    navigation.dispatch(StackActions.pop(above));
  };

  return (
    <RequestPage request={{ data: entries, isFetching: level.isFetching, refetch: level.refetch }}>
      {(list) => <EntryList entries={list} hasMore={!modelId} onChoose={choose} />}
    </RequestPage>
  );
}

type EntryListProps = { entries: NamePair[]; hasMore: boolean; onChoose: (entry: NamePair) => void };

function EntryList({ entries, hasMore, onChoose }: EntryListProps) {
  const [search, setSearch] = useState('');
  // Counts all entries, not the found ones, so the search bar stays while a search shortens the
  // list. Ten entries have no search, eleven do.
  const hasSearch = entries.length > MANY;

  // The sticky index 0 is the search bar; without the bar, the list itself would be the first
  // child, so nothing is made sticky.
  return (
    <NavBarScrollView
      stickyHeaderIndices={hasSearch ? [0] : undefined}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      {hasSearch && <ListBoxSearchBarComponent value={search} updateValueFct={setSearch} />}
      <View>
        {filterByLabel(entries, search).map((entry) => (
          <ListMenuElement key={entry[1]} title={entry[0]} noArrow={!hasMore} onPress={() => onChoose(entry)} />
        ))}
      </View>
    </NavBarScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16 } });
