import { useNavigation, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { CategoryRow, CategoryTree } from '@/api/endpoints/AppInitData';
import { ContainerElement } from '@/frames/ContainerElement';
import { CategoryLevel } from '@/frames/CategoryLevel';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { getChildren, hasChildren } from '@/store/categoryTree';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { getLastCategoryId } from './categoryPath';
import { askForNextStep } from './nextStep';

/** One level of the categories to post in. */
export function CategoryList({ categories = {} }: { categories?: CategoryTree }) {
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  const route = useRoute();
  const { categoryId } = useRouteParams<'ItemAddCategoryScreen'>() ?? {};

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
    <CategoryLevel
      rows={getChildren(categories, categoryId ?? 0)}
      hasSubtitles
      onPress={showNext}
      header={
        categoryId === undefined ? (
          <ContainerElement borderBottom style={styles.question}>
            <TextWrapper color="text" style={styles.questionText}>
              {t('post_step_1')}
            </TextWrapper>
          </ContainerElement>
        ) : undefined
      }
    />
  );
}

const styles = StyleSheet.create({
  question: { paddingHorizontal: 20, paddingVertical: 12 },
  questionText: { fontSize: 14 },
});
