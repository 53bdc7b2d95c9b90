/*
 * Shows an ad in two stages: first from the card in the route's params, then from the full ad that
 * useShownAd delivers. ItemViewScreen decides between a notice, the states of RequestPage and the
 * ad itself, which Ad lays out. Ad reads the card from the route again and lets the loaded ad take
 * precedence where both have a value. Flags in the params switch off the contacts, the seller or
 * the related ads, and preview mode leaves out whatever people could act on below the price
 * history.
 */
import { use } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import type { Id } from '@/api/replies';
import { AdStatus, type PromotionType } from '@/common/enums';
import { EmptyElement } from '@/frames/EmptyElement';
import { Page } from '@/frames/Page';
import { Loading } from '@/frames/Loading';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { RequestPage } from '@/frames/RequestPage';
import { TitledPage } from '@/frames/TitledPage';
import { useTabBar } from '@/frames/useTabBar';
import { useOpenRoute } from '@/routing/openRoute';
import { useOpenAbove } from '@/routing/useOpenAbove';
import { useOpenSignedIn } from '@/routing/useOpenSignedIn';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { isOneself } from '@/store/userSlice';
import { ToastBottom } from '@/ui/notices/ToastBottom';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ContactButtons, getContactButtonsTop } from './ContactButtons';
import { EmptyAdIcon } from './EmptyAdIcon';
import { ImageNavBarScrollView } from './ImageNavBarScrollView';
import { ItemBanner } from './ItemBanner';
import { ItemFooter } from './ItemFooter';
import { ItemPhotosView } from '../photos/ItemPhotosView';
import { ItemView } from './ItemView';
import { NavigationSaveItemButton } from './NavigationSaveItemButton';
import { PriceHistory } from './PriceHistory';
import { PromotionButtons } from './PromotionButtons';
import { RelatedAds } from './RelatedAds';
import { ShareButton } from './ShareButton';
import { toCard } from '../cards/toCard';
import { UserInfoComponent } from '../people/UserInfoComponent';
import { useIsAboveConversation } from './useIsAboveConversation';
import { useShownAd } from './useShownAd';

/** One ad in full. What the previous screen knew of it shows at once. */
export default function ItemViewScreen() {
  const params = useRouteParams<'ItemViewScreen'>();
  const { item } = params;
  // A card's own id comes first; params.id counts only when the route brought no card, or one
  // without an id.
  const id = item?.id ?? params.id;
  const { t } = useTranslation();
  const { ad, isGone, hasFailed, retry } = useShownAd(params);
  // Leads to a notice, unless the previous screen has already shown the ad as off sale.
  const isNewlyOffSale = Number(ad?.status) === AdStatus.Deactivated && Number(item?.status) !== AdStatus.Deactivated;

  // Any of three cases replaces the whole page: the server sent a message, the ad is gone, or it
  // went off sale after the card was loaded. With a card that is already Deactivated, the third is
  // false and Ad is shown, though without its ItemView. The save button stays, and getKnownAd gets
  // only the card here, so for a stub the saved copy has to fill in.
  if (ad?.message || isGone || isNewlyOffSale) {
    return (
      <TitledPage showNavbarHeader={false} rightComponent={<SaveButton id={id} item={getKnownAd(item)} />}>
        {isGone ? (
          <TextWrapper color="light" style={styles.gone}>
            {t('ad_does_not_exist')}
          </TextWrapper>
        ) : (
          <EmptyElement icon={<EmptyAdIcon />} title={t('empty_ad_title')} description={t('empty_ad_description')} />
        )}
      </TitledPage>
    );
  }
  // The ad is wrapped in an object so that there is data even while `ad` is undefined: a card with
  // a title or a thumb is enough to draw the page. After a bare link data stays undefined until
  // the ad arrives. In preview mode a failure isn't passed on as an error. The key remounts Ad for
  // another id, so that no state of the previous ad carries over.
  return (
    <RequestPage
      request={{
        data: ad || item?.title || item?.thumb ? { ad } : undefined,
        error: hasFailed && !params.isPreviewMode,
        isFetching: !hasFailed,
        refetch: retry,
      }}
      keepsContent={false}
      showNavbarHeader={false}
    >
      {(shown) => <Ad key={String(id)} ad={shown.ad} />}
    </RequestPage>
  );
}

/**
 * Gets undefined while only the card is known, so each part either falls back on the card or waits
 * for `ad`.
 */
function Ad({ ad }: { ad?: ItemViewData }) {
  const { item, isPreviewMode, noUserInfo, noRelatedInfo, hideContactInfo } = useRouteParams<'ItemViewScreen'>();
  const { t } = useTranslation();
  const { dark } = useAppTheme();
  const { tabBarHeight } = useTabBar();
  const { bottom } = useSafeAreaInsets();
  // The surrounding value, passed on unchanged when this page has no contact buttons.
  const toastBottom = use(ToastBottom);
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const openAbove = useOpenAbove();
  const openSignedIn = useOpenSignedIn();
  const isBanned = useAppSelector(({ user }) => user.isUserBanned);
  const isOwn = useAppSelector(({ user }) => isOneself(user, ad?.user?.id));
  const isAboveConversation = useIsAboveConversation();

  // `ad` comes first: it may be on sale again since the previous screen loaded it.
  const isDeactivated = Number(ad?.status ?? item?.status) === AdStatus.Deactivated;
  // Until the ad is loaded, ItemView gets just these three fields of the card. They are replaced
  // as a whole, not merged, so a field missing from the loaded ad isn't filled in from the card.
  const shown = ad ?? { title: item?.title, category: item?.category, price: item?.price };
  /** False after a link, which has only the ad's id, until the ad is loaded. */
  const isKnown = !!ad || !!item?.title;
  // The card's picture, which holds the place of the photos. A logo or the picture of a
  // deactivated ad is never used. One with another thumb_type is handed on together with loaded
  // photos, but doesn't open the photo view by itself.
  const preview = isDeactivated || item?.thumb_type === 'logo' ? undefined : item?.thumb;
  const hasPhotos = !!ad?.photos?.length;
  // Owners have nobody to contact, except the buyer in whose conversation they opened the ad.
  const hasContacts = !isPreviewMode && !hideContactInfo && !!ad?.user && (!isOwn || isAboveConversation);
  // For the save and share buttons: a complete card works at once, a stub only after the ad is
  // loaded.
  const known = getKnownAd(item, ad);

  // Does nothing before the ad is loaded. A banned person gets a message instead of the promotion
  // screen. Anyone else may promote the ad, also one that isn't their own, which isGuestUser tells
  // the next screen.
  const showPaymentModal = (defaultScreen: PromotionType) => {
    if (!ad) return;
    if (isBanned) return dispatch(openMessageOverlay({ body: t('access_restricted') }));
    openRoute('PromotionScreen', { item: ad, defaultScreen, isGuestUser: !isOwn });
  };

  // Contact buttons lie over the end of the page, so toasts move to 12 above their top and the
  // scrolled content gets 100 instead of 50 below it, on top of the tab bar's height: with a tab
  // bar of 50 that makes 150 instead of 100. noUserInfo hides the seller and the related ads,
  // noRelatedInfo only the latter. A banner opens its ad with an id and an empty title, which
  // getKnownAd takes for a stub; a related ad brings its whole card.
  return (
    <ToastBottom value={hasContacts ? getContactButtonsTop(bottom) + 12 : toastBottom}>
      <Page>
        <ImageNavBarScrollView
          image={ad?.thumb}
          imageVersion="square"
          title={shown.title}
          isTitleRepeated={!isDeactivated}
          backgroundColor={themeSection[Number(dark)].backgroundColor}
          leftComponent={isPreviewMode && <PageCloseButton />}
          rightComponent={
            !isPreviewMode && (
              <View style={styles.actions}>
                <SaveButton id={item?.id} item={known} />
                {!isDeactivated && <ShareButton ad={known} />}
              </View>
            )
          }
          contentContainerStyle={{ paddingBottom: tabBarHeight + (hasContacts ? 100 : 50) }}
        >
          {(hasPhotos || (!!preview && !item?.thumb_type)) && (
            <ItemPhotosView photos={hasPhotos ? ad.photos : undefined} preview={preview} />
          )}
          {!isKnown && (
            <View style={styles.loading}>
              <Loading />
            </View>
          )}
          {isKnown && !isDeactivated && (
            <>
              <ItemView item={shown} />
              {ad?.price_history && <PriceHistory {...ad.price_history} />}
            </>
          )}
          {ad && !isPreviewMode && (
            <>
              {ad.footer?.data && (
                <ItemFooter
                  lines={ad.footer.data}
                  onReport={() => openSignedIn('ReportItemScreen', { itemId: ad.id }, { refetchItemId: ad.id })}
                />
              )}
              {!!ad.user?.avatar && !noUserInfo && (
                <View style={[styles.seller, themeSection[Number(dark)]]}>
                  <UserInfoComponent user={ad.user} userId={ad.user.id} userClickable ratingClickable />
                </View>
              )}
              {ad.services && <PromotionButtons ad={ad} services={ad.services} onPress={showPaymentModal} />}
              {ad.banner && (
                <ItemBanner
                  {...ad.banner}
                  openAd={(adId) => openRoute('ItemViewScreen', { item: { id: adId, title: '' } })}
                />
              )}
              {ad.related && !noRelatedInfo && !noUserInfo && (
                <RelatedAds
                  {...ad.related}
                  noThumbUrl={ad.noThumbUrl}
                  openAd={(next) => openAbove('ItemViewScreen', { item: next })}
                />
              )}
            </>
          )}
        </ImageNavBarScrollView>
        {hasContacts && ad.user && <ContactButtons ad={ad} user={ad.user} {...{ isOwn, isAboveConversation }} />}
      </Page>
    </ToastBottom>
  );
}

/** Saved and shared ads need a title and a picture; links and banners bring only an id. */
function getKnownAd(item?: ItemCardData, ad?: ItemViewData): ItemCardData | undefined {
  // An empty title counts as missing, and so does a thumb of "?". A card with a title but no thumb
  // at all is not a stub.
  const isStub = !item?.title || item.thumb === '?';
  // A complete card is returned as the same object, even when the loaded ad has newer values.
  if (!isStub) return item;
  // Fields from toCard win over those of the stub, and what only the stub has is kept. Without a
  // loaded ad the result is undefined, which lets SaveButton turn to the saved copy.
  return ad && { ...item, ...toCard(ad) };
}

/** Falls back on the saved copy, so that people can unsave an ad also while it is loading, or after its deletion. */
function SaveButton({ id = '', item }: { id?: Id; item?: ItemCardData }) {
  const { colors } = useAppTheme();
  // Read even when an item is given, since a hook can't be called conditionally. It is undefined
  // for an ad that isn't saved, and then the heart may get no item at all.
  const savedAd = useAppSelector(({ savedItems }) => savedItems.ads[id]);

  return (
    <View style={styles.save}>
      <NavigationSaveItemButton item={item ?? savedAd} tintColor={colors.text100} />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center' },
  save: { marginHorizontal: 8 },
  loading: { height: 120 },
  gone: { marginTop: 120, padding: 20, fontSize: 20, textAlign: 'center' },
  seller: { marginVertical: 6, borderTopWidth: 1, borderBottomWidth: 1 },
});
