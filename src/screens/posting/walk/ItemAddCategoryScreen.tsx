import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { AppInitData } from '@/api/endpoints/AppInitData';
import { EmptyElement } from '@/frames/EmptyElement';
import { RequestPage } from '@/frames/RequestPage';
import { useTabBar } from '@/frames/useTabBar';
import { useOpenRoute } from '@/routing/openRoute';
import { VerifyPhoneIcon } from '@/ui/icons/VerifyPhoneIcon';
import { useAppSelector } from '@/store/hooks';
import { KButton } from '@/ui/buttons/KButton';
import { isWorthKeeping, readDraft } from '../form/adDraft';
import { ItemAddBaseView } from '../ItemAddBaseView';
import { PostingRules } from '../PostingRules';
import { CategoryList } from './CategoryList';
import { DraftOffer } from './DraftOffer';

/** Where posting begins, and each further level of the categories. */
export default function ItemAddCategoryScreen() {
  const request = useGetAppInitQuery({});

  return <RequestPage request={request}>{(appInit) => <PostingEntry appInit={appInit} />}</RequestPage>;
}

const mayPost = ({ userVerifiedToAddPost: isVerified }: AppInitData) => isVerified === undefined || !!isVerified;

function PostingEntry({ appInit }: { appInit: AppInitData }) {
  const openRoute = useOpenRoute();
  const needsRules = useAppSelector(({ user }) => user.rules_accepted === 0);
  const userToken = useAppSelector(({ user }) => user.userToken);
  const draft = useAppSelector(({ item }) => item.draftData);
  const isOwnDraft = !!userToken && draft?.userToken === userToken;

  // `readDraft` deletes a draft of another session.
  useEffect(() => void readDraft(), [draft, userToken]);

  if (!mayPost(appInit)) return <PhoneGate armenianOnly={appInit.postArmenianOnly ? 1 : 0} />;
  if (needsRules) return <PostingRules onCancel={() => openRoute('HomeScreen')} />;
  if (isOwnDraft && isWorthKeeping(draft.formValues ?? {})) {
    return <DraftOffer draft={draft} categories={appInit.categories} />;
  }
  return <CategoryList categories={appInit.categories} />;
}

function PhoneGate({ armenianOnly }: { armenianOnly: 0 | 1 }) {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();
  const openRoute = useOpenRoute();

  return (
    <ItemAddBaseView style={[styles.gate, { paddingBottom: tabBarHeight + 20 }]}>
      <View style={styles.request}>
        <EmptyElement
          icon={<VerifyPhoneIcon />}
          title={t('verify_phone_title')}
          description={t('verify_phone_description')}
        />
      </View>
      <KButton
        type="secondary"
        fullWidth
        title={t('verify')}
        onPress={() =>
          openRoute('SettingsNavigator', { screen: 'UserContactsScreen', params: { po: 1, armenianOnly } })
        }
      />
    </ItemAddBaseView>
  );
}

const styles = StyleSheet.create({
  gate: { justifyContent: 'center', paddingHorizontal: 20 },
  request: { marginBottom: 20 },
});
