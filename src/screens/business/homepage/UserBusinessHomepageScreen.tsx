/*
 * Shows the server's offer of a homepage place and carries out its purchase. `RequestPage` gets
 * the query and hands its data to `Offer` while `active` is set, otherwise to `Notice`. Pressing
 * the offer's button runs `place`, which leaves the steps to `sendPurchase` and gives it `buy`,
 * `errorOf` and `reloadOffer` to work with. A reply with a message ends up in `reply`, which from
 * then on replaces the page with a `SentPage`.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BusinessHomepageInfo, HomepagePlacementReply } from '@/api/endpoints/BusinessHomepageInfo';
import {
  bundlesApi,
  useGetBusinessHomepageInfoQuery,
  useLazyAddBusinessToHomepageQuery,
} from '@/api/endpoints/bundles';
import { reloadQuery } from '@/api/reloadQuery';
import { layoutAnimate } from '@/common/layoutAnimate';
import { EmptyElement } from '@/frames/EmptyElement';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { TitledPage } from '@/frames/TitledPage';
import { useTabBar } from '@/frames/useTabBar';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { findError, sendPurchase } from '@/screens/wallet/paying/sendPurchase';
import { useAppDispatch } from '@/store/hooks';
import { FormButton } from '@/ui/buttons/FormButton';
import { KButton } from '@/ui/buttons/KButton';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { PaymentParamsComponent } from './PaymentParamsComponent';
import { ReviewIcon } from './ReviewIcon';

/** Sells a business a place on the homepage, with the server's texts. */
export default function UserBusinessHomepageScreen() {
  const { i18n } = useTranslation();
  const dispatch = useAppDispatch();
  const request = useGetBusinessHomepageInfoQuery(i18n.language, { refetchOnMountOrArgChange: true });
  const [addBusinessToHomepage] = useLazyAddBusinessToHomepageQuery();
  const [reply, setReply] = useState<HomepagePlacementReply>();
  // The purchase's reply goes first; before there is one, a message in the offer's own answer also
  // leads to the `SentPage`. `{}` keeps the destructuring valid while neither exists.
  const { message, ok } = reply ?? request.currentData ?? {};

  // A message counts as an answer even when `ok` is false, so a refusal with a text is shown on
  // the `SentPage` and not treated as an error.
  const errorOf = (answer: HomepagePlacementReply) => (answer.message ? undefined : findError(answer));
  const reloadOffer = () => dispatch(reloadQuery(bundlesApi.endpoints.getBusinessHomepageInfo, i18n.language));

  /** Without a clear reply, the reloaded offer tells whether the purchase succeeded. */
  const buy = async () => {
    // The default also covers a reply that has data but says nothing clear: its `error` is
    // undefined, and `buy` still needs a truthy one if the offer turns out to be open.
    const { data, error = true } = await addBusinessToHomepage({});
    if (data && (data.message || findError(data))) return { data };
    const offer = await reloadOffer();
    // An offer that is still active means that nothing was bought, so the error stands. Otherwise
    // the empty `data` has no message, and `place` leaves `reply` unset.
    return offer.isSuccess && offer.data.active ? { error } : { data: {} };
  };

  const place = async () => {
    const placed = await sendPurchase<HomepagePlacementReply>(
      { buy, errorOf, reloadOffer },
      // Not 'homepage', the name in `HomepagePurchase`: if the reply to a purchase from there got lost, this screen
      // couldn't finish it.
      // The price isn't known here: `Infinity` keeps `sendPurchase` from taking a lower balance as proof of payment.
      { what: 'place on the homepage', price: Infinity },
    );
    // Without a message there is nothing for `SentPage` to show, so the screen stays with what
    // `request` holds.
    if (!placed?.message) return;
    layoutAnimate();
    setReply(placed);
  };

  // A message without `ok` gets the failure icon. This return has to stay below the hooks, which
  // must run in the same order on every render.
  if (message) return <SentPage icon={ok ? 'success' : 'failure'} message={message} />;
  return (
    <RequestPage request={request} keepsContent={false} noticeOf={findError}>
      {(info) => (info.active ? <Offer info={info} onPress={place} /> : <Notice info={info} />)}
    </RequestPage>
  );
}

type OfferProps = { info: BusinessHomepageInfo; onPress: () => void };

/**
 * Texts that are empty or missing leave no gap. Without `button_label` there is no button, so no
 * purchase can start. `params` go in without durations, which makes their rows plain text without
 * a picker.
 */
function Offer({ info: { title, info, params, payment_note, button_label }, onPress }: OfferProps) {
  return (
    <NavBarScrollView>
      <TextWrapper color="text" style={styles.title}>
        {title}
      </TextWrapper>
      {!!info && (
        <TextWrapper color="light" style={styles.info}>
          {info}
        </TextWrapper>
      )}
      {params && <PaymentParamsComponent data={params} />}
      {!!payment_note && (
        <TextWrapper color="light" style={styles.note}>
          {payment_note}
        </TextWrapper>
      )}
      {!!button_label && (
        <View style={styles.button}>
          <FormButton label={button_label} onPress={onPress} />
        </View>
      )}
    </NavBarScrollView>
  );
}

function Notice({ info: { title, info } }: { info: BusinessHomepageInfo }) {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();
  const navigation = useNavigation<Navigation>();

  // Opening the tab alone would leave this screen in its stack; `popToTop` then takes the stack
  // that handles it back to its first screen.
  const goHome = () => {
    openRoute(navigation, 'HomeTab');
    navigation.dispatch(StackActions.popToTop());
  };

  // The padding keeps the button 20 points clear of the tab bar.
  return (
    <TitledPage style={{ paddingBottom: tabBarHeight + 20 }}>
      <EmptyElement icon={<ReviewIcon />} title={title} description={info} />
      <KButton type="secondary" title={t('home')} style={{ marginHorizontal: 20 }} onPress={goHome} />
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  title: { margin: 30, marginBottom: 0, fontSize: 16, textAlign: 'center' },
  info: { marginHorizontal: 30, marginVertical: 20, fontSize: 15, textAlign: 'center' },
  note: { marginTop: 20, marginHorizontal: 30, fontSize: 16, textAlign: 'center' },
  button: { marginTop: 28, marginHorizontal: 16 },
});
