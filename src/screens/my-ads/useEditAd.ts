import { useNavigation } from '@react-navigation/native';
import { appApi, useGetAppInitQuery } from '@/api/endpoints/app';
import { useLazyGetItemAddInfoQuery } from '@/api/endpoints/posting';
import type { AdTypeEnum } from '@/common/enums';
import type { EditedAd } from '@/routing/chooseEditRoute';
import { editAd } from '@/routing/editAd';
import type { Navigation } from '@/routing/openRoute';
import { store } from '@/store/store';

/** Opens one of the user's ads in the posting form. `mode` says which list it is in. */
export function useEditAd() {
  const navigation = useNavigation<Navigation>();
  const [getItemAddInfo] = useLazyGetItemAddInfoQuery();
  useGetAppInitQuery({}, { selectFromResult: () => ({}) });

  return (ad: EditedAd, mode: AdTypeEnum) => {
    const { data: appInit } = appApi.endpoints.getAppInit.select({})(store.getState());
    return editAd(navigation, ad, mode, appInit, getItemAddInfo);
  };
}
