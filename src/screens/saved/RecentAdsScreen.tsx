/*
 * Lists the ads held in the store's `recentAds`, with a filter by top category. The store gives
 * the ids and the ads, the app's init query gives the category tree, and together they give the
 * filter's options and the visible ids. The chosen category is local state: it is dropped when the
 * screen gains focus, except on the way back from an ad opened here.
 */
import { FlashList } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { layoutAnimate } from '@/common/layoutAnimate';
import { EmptyElement } from '@/frames/EmptyElement';
import { useTabBar } from '@/frames/useTabBar';
import { useOpenRoute } from '@/routing/openRoute';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { ListItem } from '@/screens/ad/cards/ListItem';
import { useAppSelector } from '@/store/hooks';
import { optionsBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { EmptyRecentlyViewedIcon } from './EmptyRecentlyViewedIcon';
import { FilterHeaderComponent } from './FilterHeaderComponent';
import { getCategoryOptions, getShownAds } from './recentAds';

/** The ads that were opened on this phone, as they were then. */
export function RecentAdsScreen() {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();
  const openRoute = useOpenRoute();
  const recentAds = useAppSelector((state) => state.recentAds);
  const tree = useGetAppInitQuery({}).data?.categories;
  const [categoryId, setCategoryId] = useState<number>();
  const isReturning = useRef(false);

  useEffect(() => layoutAnimate(), []);

  // Opening an ad raises the flag, so the next focus keeps the filter and lowers the flag again. A
  // later focus, with no ad opened in between, shows all ads. The flag is a ref because changing
  // it needs no redraw.
  useWhenFocused(() => {
    if (!isReturning.current) setCategoryId(undefined);
    isReturning.current = false;
  });

  // This return has to stay below the hooks, as React needs the same hooks in the same order at
  // each render.
  if (!recentAds.adIds.length) {
    return (
      <View style={[styles.fill, { paddingBottom: tabBarHeight }]}>
        <EmptyElement
          icon={<EmptyRecentlyViewedIcon />}
          title={t('empty_recently_viewed_title')}
          description={t('empty_recently_viewed_description')}
        />
      </View>
    );
  }

  const all = t('all');
  // Without the tree there are no options and the filter bar stays hidden. The list still works,
  // because `getShownAds` reads the tree only when a category is chosen.
  const categories = tree ? getCategoryOptions(recentAds, tree) : {};
  const label = Object.keys(categories).find((title) => categories[title] === categoryId);

  const chooseCategory = () =>
    optionsBottomSheetRef.current?.open({
      title: t('category'),
      options: { [all]: 0, ...categories },
      selectedValue: categoryId ?? 0,
      instantApply: true,
      // In the sheet 0 stands for all ads; here it becomes undefined, the value for which
      // `getShownAds` does not filter.
      onSave: (value) => setCategoryId(Number(value) || undefined),
    });

  return (
    <View style={styles.fill}>
      {Object.keys(categories).length > 0 && (
        <FilterHeaderComponent leftLabel={label ?? all} onLeftPress={chooseCategory} />
      )}
      <FlashList
        data={getShownAds(recentAds, tree ?? {}, categoryId)}
        keyExtractor={(id) => id}
        renderItem={({ item: id }) => {
          const ad = recentAds.ads[id];
          const open = () => {
            isReturning.current = true;
            openRoute('ItemViewScreen', { item: ad });
          };
          // An id without an entry in `ads` draws nothing.
          return ad ? <ListItem item={ad} cardType="large" showViewedInfo={false} onPress={open} /> : null;
        }}
        contentContainerStyle={{ paddingBottom: tabBarHeight }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
