/*
 * Renders the list of ads that both kinds of seller page share, as single rows or as a grid,
 * depending on the seller's `display_type`. The ads come from the page object, while the header
 * and the scroll properties come from the calling page and pass straight through to the paged
 * list. The frame's width decides both the number of columns and the cards' margins, so the two
 * have to be worked out from the same value. An empty list shows a text that depends on whose page
 * it is and on whether the list was narrowed.
 */
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SellerData, UserInfoPageData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { galleryItemSizes } from '@/common/galleryItemSizes';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { useTabBar } from '@/frames/useTabBar';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import type { Navigation } from '@/routing/openRoute';
import { showPost } from '@/routing/showPost';
import { ItemPreviewCard } from '@/screens/ad/cards/ItemPreviewCard';
import { ListItem } from '@/screens/ad/cards/ListItem';
import { useFrameSize } from '@/ui/useFrameSize';
import { EmptyUserAdIcon } from './EmptyUserAdIcon';
import type { UserInfoPage } from './useUserInfoPage';

/** The properties of both kinds of seller page. */
export type SellerPageProps = {
  page: UserInfoPage;
  /** Undefined if the server doesn't know the seller. */
  user?: SellerData;
  /** The id in the route's parameters. */
  userId: Id;
  /**
   * Worked out from the id in the server's reply, not the one in the route. It hides the bar's
   * buttons and picks the text for an empty list.
   */
  isOwnPage: boolean;
  /**
   * Needed by the grid's cards; the rows don't get them.
   */
  options: UserInfoPageData['options'];
};

/**
 * Callers may set only these scroll properties of the list; its data, columns and empty view are
 * decided here.
 */
type SellerAdsProps = Omit<SellerPageProps, 'userId'> &
  Pick<
    ComponentProps<typeof PagedList<UserInfoPageData>>,
    | 'scrollEventThrottle'
    | 'ref'
    | 'start'
    | 'onScroll'
    | 'onScrollBeginDrag'
    | 'onScrollEndDrag'
    | 'onMomentumScrollEnd'
    | 'keyboardDismissMode'
  > & { header: ReactElement; minHeight?: number };

/**
 * The space between neighbouring cards in the grid.
 */
const GAP = 12;

/** A card's left margin in its column, so that the whole row is centred. */
function getCardInset(column: number, columns: number, width: number) {
  const { GALLERY_ITEM_IMG_WIDTH: card } = galleryItemSizes(width);
  const margin = (width - columns * card - (columns - 1) * GAP) / 2;
  // Counts on columns of equal width, `width / columns`. For example, with a width of 400, two
  // columns and cards of 180, the margin is (400 - 360 - 12) / 2 = 14. The first card gets 14, the
  // second 14 + 180 + 12 - 200 = 6, so it starts at 206, 12 after the first one ends, and leaves
  // 14 on the right.
  return margin + column * (card + GAP - width / columns);
}

/** A seller's ads as rows or a grid, with the seller's header above. */
export function SellerAds({ page, user, isOwnPage, options, minHeight, ...props }: SellerAdsProps) {
  const { width } = useFrameSize();
  const { tabBarHeight } = useTabBar();
  const navigation = useNavigation<Navigation>();
  // Without a seller this is NaN, so the ads fall back to rows.
  const isGrid = Number(user?.display_type) === 1;
  const columns = isGrid ? galleryItemSizes(width).GALLERY_ITEM_NUM_COLUMNS : 1;

  // The key remounts the list when the layout or the seller changes, so no scroll position carries
  // over. The caller's properties are spread first, so those set here win. In a grid of two
  // columns, index 5 falls in column 5 % 2 = 1.
  return (
    <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.fill}>
      <PagedList
        {...props}
        key={`${isGrid}${user?.id}`}
        bar={false}
        list={page.list}
        canRefresh={false}
        numColumns={columns}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: tabBarHeight + 20, minHeight }}
        empty={
          // With `minHeight`, the list is higher than the screen, and its centre would be out of sight.
          <View style={!minHeight && styles.fill}>
            <NoAds page={page} isOwnPage={isOwnPage} />
          </View>
        }
        renderItem={({ item, index }) =>
          isGrid ? (
            <View style={{ paddingLeft: getCardInset(index % columns, columns, width) }}>
              <ItemPreviewCard item={item} options={options} onPress={() => showPost(navigation, item)} />
            </View>
          ) : (
            <ListItem item={item} cardType="large" onPress={() => showPost(navigation, item, { noUserInfo: true })} />
          )
        }
      />
    </KeyboardAvoidingView>
  );
}

/**
 * Draws nothing unless the reply has a message, even if the list is empty. A narrowed list shows
 * that message as its title; otherwise the message only allows the translated texts to show.
 */
function NoAds({ page, isOwnPage }: Pick<SellerPageProps, 'page' | 'isOwnPage'>) {
  const { t } = useTranslation();
  const { message } = page.reply ?? {};
  if (!message) return null;

  const texts = isOwnPage
    ? { title: t('empty_active_title'), description: t('empty_active_description') }
    : { title: t('empty_user_ads_title'), description: t('empty_user_ads_description') };
  return <EmptyElement icon={<EmptyUserAdIcon />} {...(page.isNarrowed ? { title: message } : texts)} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
