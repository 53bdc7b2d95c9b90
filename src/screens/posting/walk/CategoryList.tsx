import { useNavigation, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { CategoryRow, CategoryTree } from '@/api/endpoints/AppInitData';
import { ContainerElement } from '@/frames/ContainerElement';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { useFollowedScroll } from '@/frames/useFollowedScroll';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { getChildren, hasChildren } from '@/screens/filters/categoryTree';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getLastCategoryId } from './categoryPath';
import { askForNextStep } from './nextStep';

/** One level of the categories to post in. */
export function CategoryList({ categories = {} }: { categories?: CategoryTree }) {
  const { t } = useTranslation();
  const { dark } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const navigation = useNavigation<Navigation>();
  const route = useRoute();
  const { categoryId } = useRouteParams<'ItemAddCategoryScreen'>() ?? {};
  const followScroll = useFollowedScroll();

  const showNext = (row: CategoryRow) => {
    const { id, title, params: { ad_type: adTypes, sub_type_id: subTypes } = {} } = row;
    if (hasChildren(categories, id)) {
      const { name, key, params } = route;
      const level = { route: { name, key, params }, row, categoryId: id, navigationTitle: title };
      return openRoute(navigation, 'ItemAddCategoryScreen', level);
    }
    const step = { categoryId: id, lastCategoryId: getLastCategoryId(navigation) };
    if (adTypes) return openRoute(navigation, 'ItemSelectTypeScreen', { ...step, data: adTypes, subTypes });
    if (subTypes) return openRoute(navigation, 'ItemSelectSubTypeScreen', { ...step, data: subTypes });
    return askForNextStep(navigation, step, { after: 'category' });
  };

  return (
    <NavBarBaseView>
      <Animated.FlatList
        data={getChildren(categories, categoryId ?? 0)}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={
          categoryId === undefined ? (
            <ContainerElement borderBottom style={styles.question}>
              <TextWrapper color="text" style={styles.questionText}>
                {t('post_step_1')}
              </TextWrapper>
            </ContainerElement>
          ) : undefined
        }
        renderItem={({ item }) => (
          <ListMenuElement
            title={item.title}
            subtitle={item.subtitle}
            svgUri={dark ? item.svgIconDarkMode : item.svgIcon}
            img={item.icon}
            containerStyle={styles.row}
            onPress={() => showNext(item)}
          />
        )}
        onScroll={followScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }}
      />
    </NavBarBaseView>
  );
}

const styles = StyleSheet.create({
  question: { paddingHorizontal: 20, paddingVertical: 12 },
  questionText: { fontSize: 14 },
  row: { minHeight: 44, justifyContent: 'center', paddingVertical: 7 },
});
