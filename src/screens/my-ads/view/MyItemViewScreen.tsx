/*
 * Shows an own ad from the route's `item`, first with the few known fields and then with the full
 * reply. `useOwnAd` picks the query by `mode` and supplies either set of fields as the request's
 * data, so `OwnAd` has to cope with missing ones. A reply with a message leads to `GoneAd`
 * instead. Without an `item`, a page says that the ad doesn't exist.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { RequestPage } from '@/frames/RequestPage';
import { TitledPage } from '@/frames/TitledPage';
import AlertWarn from '@/img/alert_warn.svg';
import { useRouteParams } from '@/routing/useRouteParams';
import { ItemPhotosView } from '@/screens/ad/photos/ItemPhotosView';
import { ImageNavBarScrollView } from '@/screens/ad/view/ImageNavBarScrollView';
import { ItemFooter } from '@/screens/ad/view/ItemFooter';
import { ItemView } from '@/screens/ad/view/ItemView';
import { KText } from '@/ui/text/KText';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';
import type { OpenedOwnAd } from '../routes';
import { useOwnAd } from './useOwnAd';

/** One of the person's own ads, in any state. What its list knows of it shows at once, before the full ad is loaded. */
export default function MyItemViewScreen() {
  const { item, mode } = useRouteParams<'MyItemViewScreen'>();
  const { t } = useTranslation();
  // Called before the check for `item`, since hooks must run in the same order at every render.
  // Without an item it loads nothing.
  const request = useOwnAd(item, mode);

  if (!item) {
    return (
      <TitledPage showNavbarHeader={false}>
        <NoItemsInfoElement icon={AlertWarn} title={t('ad_does_not_exist')} />
      </TitledPage>
    );
  }
  return (
    <RequestPage
      request={request}
      keepsContent={false}
      showNavbarHeader={false}
      noticeOf={({ message }) => !!message && <GoneAd message={message} />}
    >
      {(shown) => <OwnAd shown={shown} known={item} />}
    </RequestPage>
  );
}

/**
 * Needs both objects: while loading, `shown` has just title, category and price, so the thumbnail
 * and photos must come from `known`.
 */
function OwnAd({ shown, known }: { shown: Partial<ItemViewData>; known: OpenedOwnAd }) {
  const styles = useStyles(makeStyles);
  // Stands in as the preview if neither source has a thumbnail. With several photos there is no
  // such fallback.
  const onlyPhoto = shown.photos?.length === 1 ? shown.photos[0] : undefined;
  // The list's thumbnail goes first, so the preview doesn't change when the full ad arrives.
  const preview = known.thumb || shown.thumb || onlyPhoto;

  // The photos switch to the loaded ones as soon as there are any or an empty list; `??` falls
  // back only while they are missing.
  return (
    <ImageNavBarScrollView title={shown.title} image={shown.thumb}>
      {!!shown.note && (
        <View style={styles.note}>
          <TextWrapper color="text" style={styles.noteText}>
            {shown.note}
          </TextWrapper>
        </View>
      )}
      {!!preview && <ItemPhotosView photos={shown.photos ?? known.photos} preview={preview} />}
      <ItemView item={shown} />
      {shown.footer?.data && <ItemFooter lines={shown.footer.data} />}
    </ImageNavBarScrollView>
  );
}

/** The server's message in place of an ad that is gone. */
function GoneAd({ message }: { message: string }) {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { width, height } = useFrameSize();

  // The grey area is as high as three quarters of its width, but limited by the screen. At 400 by
  // 880 that is min(300, 400) = 300; at 800 by 440 it is min(600, 200) = 200, which leaves room
  // for the message.
  return (
    <View style={styles.gone}>
      <View style={[styles.noPhotos, { height: Math.min(0.75 * width, height / 2.2) }]} />
      <AlertWarn color={colors.text400} />
      <KText type="p-md" style={styles.goneText}>
        {message}
      </KText>
    </View>
  );
}

/**
 * Shared by `OwnAd` and `GoneAd`, which each call `useStyles` with it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    note: {
      paddingHorizontal: 12,
      paddingVertical: 16,
      backgroundColor: colors.bgTop,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border100,
    },
    noteText: { fontSize: 16, textAlign: 'center' },
    gone: { flex: 1, alignItems: 'center', backgroundColor: colors.bgPrimary },
    noPhotos: { width: '100%', marginBottom: 20, backgroundColor: '#666' },
    goneText: { padding: 20, textAlign: 'center', color: colors.text200 },
  });
