/*
 * Shows the category of a stored draft with two ways on. Continuing goes through `continueDraft`,
 * which checks whether the draft has been posted meanwhile and loads its latest terms before a
 * screen opens. Starting anew passes a callback to `askToDeleteDraft` that clears the draft in the
 * store. Nothing navigates in that case: `PostingEntry` reads the draft from the store and shows
 * the categories once there is none.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import type { Navigation } from '@/routing/openRoute';
import { useAppDispatch } from '@/store/hooks';
import { type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import { KButton } from '@/ui/buttons/KButton';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { findCategory } from '@/store/categoryTree';
import { askToDeleteDraft } from '../askToDeleteDraft';
import { useMadeAd } from '../ending/useMadeAd';
import { continueDraft } from './nextStep';

type DraftOfferProps = { draft: ItemDraft; categories?: CategoryTree };

/** Offers to continue an unfinished ad before people start a new one. */
export function DraftOffer({ draft, categories }: DraftOfferProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation>();
  useMadeAd(Number(draft.id));
  // Empty if the category isn't found, so the sentence is shown without a name. The title is
  // inserted below through a function because `replace` would read signs such as `$&` in a plain
  // replacement text as a pattern.
  const title = findCategory(categories, draft.categoryId)?.title ?? '';

  return (
    <NavBarScrollView>
      <View style={styles.offer}>
        <TextWrapper color="text" style={styles.text}>
          {t('unfinished_draft').replace('{CATEGORY}', () => title)}
        </TextWrapper>
        <KButton
          type="tertiary"
          fullWidth
          title={t('new_ad')}
          onPress={() => askToDeleteDraft(() => dispatch(setItemDraftData(null)))}
        />
        <KButton
          type="primary"
          fullWidth
          title={t('continue_editing')}
          onPress={() => continueDraft(navigation, draft)}
        />
      </View>
    </NavBarScrollView>
  );
}

const styles = StyleSheet.create({
  offer: { marginTop: 20, paddingHorizontal: 20, gap: 12 },
  text: { fontSize: 16, textAlign: 'center', marginBottom: 8 },
});
