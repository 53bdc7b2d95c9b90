/*
 * Shows one level of the category tree and decides where a press on a row leads. A category with
 * children opens the same screen again with its own id, so the navigation stack mirrors the path
 * through the tree. A category without children leads to the choice of ad type or sub type if it
 * has any, otherwise straight to the check for the next step.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { CategoryRow, CategoryTree } from '@/api/endpoints/AppInitData';
import { ContainerElement } from '@/frames/ContainerElement';
import { CategoryLevel } from '@/frames/CategoryLevel';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { getChildren, hasChildren } from '@/store/categoryTree';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { askForNextStep } from './nextStep';

/** One level of the categories to post in. */
export function CategoryList({ categories = {} }: { categories?: CategoryTree }) {
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  // Undefined at the first level, where the route has no category: the rows are then the children
  // of 0, and the question appears above them.
  const { categoryId } = useRouteParams<'ItemAddCategoryScreen'>() ?? {};

  const showNext = (row: CategoryRow) => {
    const { id, title, params: { ad_type: adTypes, sub_type_id: subTypes } = {} } = row;
    if (hasChildren(categories, id)) {
      // `buildBreadcrumbTitle` collects `navigationTitle` from the open routes, so the path would
      // lack this level without it.
      return openRoute(navigation, 'ItemAddCategoryScreen', { categoryId: id, navigationTitle: title });
    }
    // Ad types must come before sub types. The type screen receives `subTypes` and asks for them
    // afterwards, whereas the sub type screen never leads back to the types.
    if (adTypes) return openRoute(navigation, 'ItemSelectTypeScreen', { categoryId: id, data: adTypes, subTypes });
    if (subTypes) return openRoute(navigation, 'ItemSelectSubTypeScreen', { categoryId: id, data: subTypes });
    return askForNextStep(navigation, { categoryId: id }, { after: 'category' });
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
