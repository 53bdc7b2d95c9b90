/*
 * Presents a place on the homepage with its benefits, its terms and a button to pay. The price
 * from the info goes into usePurchase, which gives back the pay action, the props of the options
 * block, the error and the processing state. The reply to a purchase is handed up through
 * `onBought`, and the parent decides what to show next. A place that is already active uses the
 * same layout without the button.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BusinessHomepageInfo, HomepagePlacementReply } from '@/api/endpoints/BusinessHomepageInfo';
import { useLazyAddBusinessToHomepageQuery } from '@/api/endpoints/bundles';
import { HomepagePlacementStatus } from '@/common/enums';
import { readPrice } from '@/common/money';
import { keepFocus } from '@/platform/keepFocus';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { PromotionInfo } from '../widgets/PromotionInfo';
import PlacementBadge from './placement_badge.svg';

type HomepagePurchaseProps = {
  info: BusinessHomepageInfo;
  /**
   * Loads the offer again; `error` in the result tells that this failed.
   */
  reloadOffer: () => Promise<{ error?: unknown }>;
  onBought: (reply: HomepagePlacementReply) => void;
};

/**
 * The button needs a place that is not active and whose status isn't PLACED, while the price block
 * is hidden only if the place is both active and APPROVED. So an APPROVED place that isn't active
 * yet shows the price and the button.
 */
export function HomepagePurchase({ info, reloadOffer, onBought }: HomepagePurchaseProps) {
  const { title, title_description, promote_section = {}, params = {}, status, active } = info;
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const [addBusinessToHomepage] = useLazyAddBusinessToHomepageQuery();
  // Each text may be missing. Undefined ones are filtered out below, so with just `text1` and
  // `text3` two points are shown.
  const points = [promote_section.text1, promote_section.text2, promote_section.text3];

  // The price becomes 0 if none can be read, as for an active place, which gets here even without
  // a price.
  const { pay, options, error, isProcessing } = usePurchase<HomepagePlacementReply>({
    what: 'homepage',
    screen: 'placeToHomePage',
    price: readPrice(params.price) || 0,
    reloadOffer,
    cover: 'processing',
    // The query is lazy, so rendering sends nothing; the request goes out when usePurchase calls
    // `buy`.
    buy: () => addBusinessToHomepage({}),
    // A reply alone doesn't make a purchase: its `ok` decides.
    isBought: ({ ok }) => ok,
    onBought,
  });

  return (
    <View>
      <View style={styles.content}>
        {!!title && (
          <KText type="h-xl" accessibilityRole="header" style={styles.title}>
            {title}
          </KText>
        )}
        {!!title_description && (
          <KText type="p-md" style={styles.about}>
            {title_description}
          </KText>
        )}
        <View style={styles.benefits}>
          <PromotionInfo
            title={promote_section.title ?? ''}
            titleType="h-sm"
            icon={<PlacementBadge style={styles.badge} />}
            points={points.filter((point) => point !== undefined)}
          />
        </View>
        <PurchaseOptionsBlock
          {...options}
          hidePaymentMethodSelection
          isBottomSheetInput
          hidePriceBlock={!!active && status === HomepagePlacementStatus.APPROVED}
          duration={params.duration}
          validUntil={params.valid_until}
        />
        <PaymentError error={error} style={styles.error} />
        {!active && status !== HomepagePlacementStatus.PLACED && (
          <View style={styles.button} {...keepFocus}>
            <KButton type="primary" fullWidth numberOfLines={1} title={t('add_to_homepage_title')} onPress={pay} />
          </View>
        )}
      </View>
      {isProcessing && <PaymentProcessing />}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { paddingHorizontal: 24, paddingBottom: 24 },
    title: { marginTop: 6, marginBottom: 4, color: colors.text100 },
    about: { color: colors.text200 },
    benefits: { marginTop: 20, marginBottom: 28 },
    badge: { marginTop: -1 },
    error: { marginTop: 24, textAlign: 'center' },
    button: { marginTop: 24 },
  });
