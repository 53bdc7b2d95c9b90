/*
 * Lists a person's bundles of one status, loaded page by page, with a drawing and the server's own
 * words when there are none. The status does two jobs: it goes into the search, and it decides how
 * rows and the empty page look.
 */
import { StyleSheet, View } from 'react-native';
import { bundlesApi } from '@/api/endpoints/bundles';
import { BundlesStatusEnum } from '@/common/enums';
import { ITEM_TAB_HEIGHT } from '@/frames/topTabs/ItemTab';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { ActiveBundlesIcon } from './ActiveBundlesIcon';
import { BundleRow } from './BundleRow';
import { ExpiredBundlesIcon } from './ExpiredBundlesIcon';

export function MyBundlesListScreen({ status }: { status: BundlesStatusEnum }) {
  const styles = useStyles(makeStyles);
  // Any status other than EXPIRED gets the look of an active one.
  const isExpired = status === BundlesStatusEnum.EXPIRED;
  // Pulling to refresh is turned off below, so returning to the screen is what brings the list up
  // to date.
  const list = usePagedList(bundlesApi.endpoints.getBusinessBundles, { search: { status }, reloadsOnFocus: true });

  // The space at the top equals the height of the tab bar, which would otherwise cover the first
  // row. Title and message are each left out if the reply has none, leaving just the drawing.
  return (
    <PagedList
      list={list}
      bar={false}
      canRefresh={false}
      room={{ top: ITEM_TAB_HEIGHT }}
      renderItem={({ item }) => <BundleRow bundle={item} isExpired={isExpired} />}
      empty={
        <View style={styles.empty}>
          {isExpired ? <ExpiredBundlesIcon /> : <ActiveBundlesIcon />}
          <View style={styles.words}>
            {!!list.first?.messageTitle && (
              <KText type="display-lg" style={styles.title}>
                {list.first.messageTitle}
              </KText>
            )}
            {!!list.first?.message && (
              <KText type="p-xs" style={styles.message}>
                {list.first.message}
              </KText>
            )}
          </View>
        </View>
      }
    />
  );
}

/**
 * flex lets the empty page fill the list's area, so its content sits in the middle.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18, paddingHorizontal: 40 },
    words: { gap: 8 },
    title: { color: colors.text100, textAlign: 'center' },
    message: { color: colors.text400, textAlign: 'center' },
  });
