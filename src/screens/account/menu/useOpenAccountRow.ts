/*
 * Turns the key of a pressed menu row into an action: a route to open, or a callback from the
 * caller for rows that show a sheet. The hook builds a table from key to action on each render and
 * returns a function that looks the key up and runs what it finds.
 */
import { useOpenRoute } from '@/routing/openRoute';
import { useAppSelector } from '@/store/hooks';

/** Opens the screen behind a menu row, by its key. `sheets` has the actions of rows that open a sheet instead. */
export function useOpenAccountRow(sheets: Partial<Record<string, () => void>>) {
  const openRoute = useOpenRoute();
  const myItems = useAppSelector(({ myItemsList }) => myItemsList);

  // The tab screen gets its five counts from the store as of the last render, so this hook has to
  // stay subscribed to the list.
  const openAds = () =>
    openRoute('MyItemsTabScreen', {
      activeCount: myItems.activeData.count,
      inactiveCount: myItems.inactiveData.count,
      pendingCount: myItems.pendingData.count,
      rejectedCount: myItems.rejectedData.count,
      draftCount: myItems.draftData.count,
    });

  // The caller's actions are spread first, so an entry below wins over a sheet with the same key.
  const actions: Partial<Record<string, () => void>> = {
    ...sheets,
    ads: openAds,
    wallet: () => openRoute('WalletTabScreen'),
    payments: () => openRoute('UserPaymentsScreen'),
    operations: () => openRoute('UserWalletLogScreen'),
    statistics: () => openRoute('UserBusinessStatsScreen'),
    bundles: () => openRoute('MyBundlesListScreen'),
    employerInfo: () => openRoute('UserEmployerInfoEditScreen'),
    resume: () => openRoute('UserResumeEditScreen'),
    receivedReviews: () => openRoute('MyReviewsMenuScreen', { screen: 'MyReceivedReviewsScreen' }),
    leftReviews: () => openRoute('MyReviewsMenuScreen', { screen: 'MyLeftReviewsScreen' }),
    leaveReview: () => openRoute('MyReviewsMenuScreen', { screen: 'MySuggestedReviewsScreen' }),
    reviewSuggestions: () => openRoute('MyReviewsMenuScreen', { screen: 'MySuggestedReviewsScreen' }),
  };

  // A key without an entry leaves the screen as it is and logs a warning.
  return (key: string) => {
    const act = actions[key];
    if (act) act();
    else console.warn(`Unhandled navigation key: ${key}`);
  };
}
