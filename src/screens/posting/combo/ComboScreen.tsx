/*
 * Loads the promotions for the copy of a new ad and lets people pick a plan, days and highlighting
 * before they pay in a bottom sheet. Without a usable offer, only posting without promotion is
 * left. `Offer` owns the choice and shares it with the page and the sheet, so an upgrade made in
 * the sheet shows in the page behind it as well. Both ways of posting take the ad from the route's
 * parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { useGetPromotionComboInfoQuery } from '@/api/endpoints/posting';
import type { PromotionComboInfo } from '@/api/endpoints/PromotionComboInfo';
import { ComboPlans, Duration } from '@/common/enums';
import { Loading } from '@/frames/Loading';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { TitledPage } from '@/frames/TitledPage';
import { useTabBar } from '@/frames/useTabBar';
import type { Navigation } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NoResult } from '../ending/NoResult';
import { postAlone, showOutcome } from '../ending/postAd';
import { useMadeAd } from '../ending/useMadeAd';
import { ComboPurchase } from './ComboPurchase';
import { type ComboChoice, plansOf } from './comboRules';
import { PaidPlans } from './PaidPlans';
import { PlanDuration } from './PlanDuration';

/** Offers promotion together with a new ad, which can be posted without it, too. */
export default function ComboScreen() {
  const { dp = '', formId } = useRouteParams<'ComboScreen'>();
  const { tabBarHeight } = useTabBar();
  // `isLoading` is true only for the first load, when there is no data yet. A later `refetch`
  // keeps the old offer on screen, and with it the choice that `Offer` holds.
  const { data: offer, isLoading, isUninitialized, refetch } = useGetPromotionComboInfoQuery({ dpId: dp });

  useMadeAd(formId);

  useWhenFocused(() => {
    // RTK Query throws if a query is refetched before it has started, and during the first load a
    // second request would be of no use. After that, each return to the screen renews the prices.
    if (!isUninitialized && !isLoading) refetch();
  });

  if (isLoading) {
    return (
      <TitledPage>
        <Loading />
      </TitledPage>
    );
  }
  // An offer can arrive and still be unusable: with a message from the server, which becomes the
  // title, or with no plan at all. `Offer` relies on this check, as it takes the first plan
  // without looking whether there is one.
  if (!offer || offer.message || !plansOf(offer).length) {
    return (
      <TitledPage>
        <NoResult title={offer?.message} />
        <View style={[styles.only, { paddingBottom: tabBarHeight + 20 }]}>
          <PostWithoutPromotion />
        </View>
      </TitledPage>
    );
  }
  return <Offer offer={offer} reloadOffer={refetch} />;
}

/**
 * Reads the route's parameters itself, so it works the same on the page without an offer and below
 * the plans.
 */
function PostWithoutPromotion() {
  const params = useRouteParams<'ComboScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();

  return (
    <KButton
      type="tertiary"
      fullWidth
      title={t('post_without_promotion')}
      style={{ backgroundColor: colors.controlDisabled }}
      onPress={() => postAlone(navigation, params)}
    />
  );
}

function Offer({ offer, reloadOffer }: { offer: PromotionComboInfo; reloadOffer: () => void }) {
  // `item` is only for the sample; the rest, with `formId`, `parts` and `adPrice`, goes on to the
  // purchase.
  const { item, ...ad } = useRouteParams<'ComboScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  const sheet = useRef<KBottomSheetHandle>(null);
  // Starts with the full boost if it is offered, otherwise with the first plan in the order of
  // `ComboPlans`, for 7 days. This is read once, so a reloaded offer does not undo what people
  // have chosen since.
  const [choice, setChoice] = useState<ComboChoice>({
    plan: offer.full_boost ? ComboPlans.FULL_BOOST : plansOf(offer)[0],
    days: Duration.SEVEN_DAYS,
    isHighlighted: false,
  });
  // Merges a part into the latest choice: `{ days: 14 }` keeps the plan and the highlighting. The
  // updater function makes two changes in a row add up, where a spread of `choice` could lose the
  // first.
  const change = (changed: Partial<ComboChoice>) => setChoice((before) => ({ ...before, ...changed }));

  const close = () => sheet.current?.dismiss();

  // Dismisses the sheet before `showOutcome` navigates on with the server's reply.
  const showPosted = (reply: Partial<ItemAddSubmitReply>) => {
    close();
    showOutcome(navigation, ad.formId, reply);
  };

  // The sheet stands beside the scroll view, not in it, and is opened through its ref.
  return (
    <>
      <NavBarScrollView showNavbarHeader={false}>
        <View style={styles.page}>
          <View>
            <KText type="h-lg" accessibilityRole="header" style={{ color: colors.text100 }}>
              {t('combo_title')}
            </KText>
            <KText type="h-xs" style={{ color: colors.text100 }}>
              {t('combo_subtitle')}
            </KText>
          </View>
          <PaidPlans offer={offer} plan={choice.plan} days={choice.days} onChoose={(plan) => change({ plan })} />
          <PlanDuration choice={choice} onChange={change} item={item} label={offer.label_info} />
          <View style={styles.buttons}>
            <PostWithoutPromotion />
            <KButton type="primary" title={t('post_with_promotion')} onPress={() => sheet.current?.present()} />
          </View>
        </View>
      </NavBarScrollView>
      <KBottomSheet ref={sheet} name="comboBottomSheet" hideHandleIndicator keyboardBehavior="extend">
        <KBottomSheetScrollView keyboardShouldPersistTaps="handled">
          <ComboPurchase
            {...ad}
            {...{ offer, choice, reloadOffer }}
            onChange={change}
            onPosted={showPosted}
            onClose={close}
          />
        </KBottomSheetScrollView>
      </KBottomSheet>
    </>
  );
}

/**
 * `only` pads the page without an offer; its bottom padding is added inline because it depends on
 * the height of the tab bar.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingHorizontal: 20 },
  buttons: { gap: 12 },
  only: { paddingHorizontal: 20 },
});
