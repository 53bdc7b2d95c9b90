/*
 * Draws the preview of an ad from the route's params and ends it with one button that carries the
 * flow on. A new ad goes to the combo page or is posted at once, while an ad that was posted
 * before is saved with its changes. The button's text and its action are chosen by the same two
 * flags, so they have to be changed together.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetPromotionComboEnabledQuery } from '@/api/endpoints/posting';
import { AdTypeEnum } from '@/common/enums';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { ItemPhotosView } from '@/screens/ad/photos/ItemPhotosView';
import { ItemView } from '@/screens/ad/view/ItemView';
import { KButton } from '@/ui/buttons/KButton';
import { isUnposted } from '../submitParts';
import { NoResult } from './NoResult';
import { saveEditedAd } from './saveEditedAd';
import { postAlone } from './postAd';
import { useMadeAd } from './useMadeAd';

/** The ad as it will be shown. From here it is posted or saved. */
export default function ItemAddPreviewScreen() {
  const params = useRouteParams<'ItemAddPreviewScreen'>();
  const { item, parts, dp, categoryId, adPrice, mode, formId } = params;
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isNew = isUnposted(params);
  // Skipped for an ad that was posted before. As long as there is no answer, `combo` is undefined
  // and a new ad is posted alone.
  const { data: combo } = useGetPromotionComboEnabledQuery({ categoryId }, { skip: !isNew });
  useMadeAd(formId);
  const hasCombo = isNew && !!Number(combo?.isEnabled);

  // Only a `success` that is present and counts as zero, such as 0 or '0', stops the preview. The
  // return stands below the hooks because React needs them to run in each render.
  if (item.success !== undefined && !Number(item.success)) {
    return (
      <NavBarBaseView>
        <NoResult />
      </NavBarBaseView>
    );
  }

  const goOn = () => {
    if (!isNew) return saveEditedAd(navigation, params);
    if (hasCombo) return openRoute(navigation, 'ComboScreen', { formId, item, dp, parts, adPrice, categoryId });
    return postAlone(navigation, params);
  };

  const label = () => {
    if (!isNew) return t(Number(mode) === AdTypeEnum.REJECTED ? 'place_ad' : 'save');
    return t(hasCombo ? 'next' : 'place_ad');
  };

  return (
    <NavBarScrollView>
      {!!item.photos?.length && <ItemPhotosView photos={item.photos} preview={item.photos[0]} />}
      <ItemView item={item} />
      <View style={styles.action}>
        <KButton type="primary" title={label()} onPress={goOn} />
      </View>
    </NavBarScrollView>
  );
}

const styles = StyleSheet.create({ action: { padding: 20 } });
