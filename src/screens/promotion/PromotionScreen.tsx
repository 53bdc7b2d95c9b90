/*
 * Decides which of three views of promotion a person gets: the guest page, the purchase or the
 * success page. The choice of service is held here and passed down, so it outlives the change from
 * one view to the next. The purchase reports back through onBought, which sets the only state kept
 * directly in this component.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TitledPage } from '@/frames/TitledPage';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useRouteParams } from '@/routing/useRouteParams';
import { GuestPromotion } from './GuestPromotion';
import { PromotionPurchase } from './PromotionPurchase';
import { AddLabelSuccess, AddToHomeSuccess, AddToTopSuccess } from './services/successDrawings';
import { usePromotionChoice } from './usePromotionChoice';
import { SuccessScreen } from './widgets/SuccessScreen';

/**
 * The keys are the values of choice.service, so a new service needs an entry here. The const
 * assertion keeps the titles as literal types for the translation call.
 */
const successes = {
  top: { image: <AddToTopSuccess />, title: 'successfully_added_to_top' },
  homepage: { image: <AddToHomeSuccess />, title: 'successfully_added_to_home' },
  label: { image: <AddLabelSuccess />, title: 'successfully_added_label' },
} as const;

/** Sells promotion for an ad: a place at the top or on the homepage, or a label. */
export default function PromotionScreen() {
  const { item, defaultScreen, isGuestUser } = useRouteParams<'PromotionScreen'>();
  const isLoggedIn = useIsLoggedIn();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // Called before the early returns, as hooks must be. It also means that a service chosen before
  // login is still chosen afterwards, and that the success page knows which one was bought.
  const choice = usePromotionChoice(item, defaultScreen);
  const [isBought, setIsBought] = useState(false);

  // Either condition is enough: someone who is logged in but came with isGuestUser gets the guest
  // page too.
  if (isGuestUser || !isLoggedIn) return <GuestPromotion choice={choice} />;
  if (!isBought) return <PromotionPurchase choice={choice} onBought={() => setIsBought(true)} />;

  // isBought is never set back to false, so this page stays until the screen is left.
  const { image, title } = successes[choice.service];
  return (
    <TitledPage back="close" title=" " showNavbarHeader={false} style={{ paddingBottom: bottom + 20 }}>
      <SuccessScreen image={image} title={t(title)} />
    </TitledPage>
  );
}
