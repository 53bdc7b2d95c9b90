/*
 * Loads the app's initial data and decides what people see when they want to post. `PostingEntry`
 * goes through the conditions from the strictest to the mildest: a phone that must be verified,
 * rules to accept, a draft to continue, and finally the categories. Deeper category levels open
 * this screen again, so they pass the same checks.
 */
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
import { getOwnDraft } from '@/store/itemSlice';
import { KButton } from '@/ui/buttons/KButton';
import { ItemAddBaseView } from '../ItemAddBaseView';
import { PostingRules } from '../PostingRules';
import { CategoryList } from './CategoryList';
import { DraftOffer } from './DraftOffer';

/** Where posting begins, and each further level of the categories. */
export default function ItemAddCategoryScreen() {
  const request = useGetAppInitQuery({});

  return <RequestPage request={request}>{(appInit) => <PostingEntry appInit={appInit} />}</RequestPage>;
}

/**
 * A missing value lets people post; a value that is present but falsy, such as 0 or false, stops
 * them.
 */
const mayPost = ({ userVerifiedToAddPost: isVerified }: AppInitData) => isVerified === undefined || !!isVerified;

function PostingEntry({ appInit }: { appInit: AppInitData }) {
  const openRoute = useOpenRoute();
  // Compared with 0 exactly: while the value is undefined, nobody is asked to accept the rules.
  const needsRules = useAppSelector(({ user }) => user.rules_accepted === 0);
  // The selectors have to stay above the returns below, since hooks must run in the same order on
  // each render.
  const draft = useAppSelector(getOwnDraft);

  // The order matters: the first condition that holds hides the others. Somebody with an
  // unverified phone and a draft sees the phone request, and the draft is offered once the phone
  // and the rules are settled.
  if (!mayPost(appInit)) return <PhoneGate armenianOnly={!!appInit.postArmenianOnly} />;
  if (needsRules) return <PostingRules onCancel={() => openRoute('HomeScreen')} />;
  if (draft) return <DraftOffer draft={draft} categories={appInit.categories} />;
  return <CategoryList categories={appInit.categories} />;
}

function PhoneGate({ armenianOnly }: { armenianOnly: boolean }) {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();
  const openRoute = useOpenRoute();

  // The bottom padding adds the height of the tab bar to keep the button above it. In the
  // description, `filter` drops the `false` that stands for an absent Armenian note, so no stray
  // line is joined.
  return (
    <ItemAddBaseView style={[styles.gate, { paddingBottom: tabBarHeight + 20 }]}>
      <View style={styles.request}>
        <EmptyElement
          icon={<VerifyPhoneIcon />}
          title={t('verify_phone_title')}
          description={[t('verify_phone_description'), armenianOnly && t('phone_armenian_only')]
            .filter(Boolean)
            .join('\n')}
        />
      </View>
      <KButton
        type="secondary"
        fullWidth
        title={t('verify')}
        onPress={() =>
          openRoute('SettingsNavigator', {
            screen: 'UserContactsScreen',
            params: { po: 1, armenianOnly: armenianOnly ? 1 : 0 },
          })
        }
      />
    </ItemAddBaseView>
  );
}

const styles = StyleSheet.create({
  gate: { justifyContent: 'center', paddingHorizontal: 20 },
  request: { marginBottom: 20 },
});
