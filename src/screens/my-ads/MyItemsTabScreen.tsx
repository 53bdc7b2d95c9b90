/*
 * Puts the tabs of own ads on one page and mounts the sheets beside them, so that there is one
 * copy of each sheet and not one per list or card. Cards and lists reach the sheets through refs,
 * not props. The tab counts come from the store, where each list has its own data.
 */
import { useEffect } from 'react';
import { createTopTabs } from '@/frames/topTabs/createTopTabs';
import { TitledPage } from '@/frames/TitledPage';
import { MyAdsTabsEnum } from '@/common/enums';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { updateAppliedFiltersCount } from '@/store/myItemsListSlice';
import { TooltipProvider } from '@/ui/tooltips/TooltipProvider';
import { ActivateBottomSheet } from './actions/ActivateBottomSheet';
import { DeleteItemBottomSheet } from './actions/DeleteItemBottomSheet';
import { PostMoreActionsBottomSheet } from './actions/PostMoreActionsBottomSheet';
import { RenewBottomSheet } from './renewal/RenewBottomSheet';
import { RepublishBottomSheet } from './republish/RepublishBottomSheet';
import { myItemsTabs } from './routes';
import { useRedirect } from './useRedirect';

/**
 * Created once, outside the component: a new component type at each render would make React
 * unmount the tabs and lose their state.
 */
const Tabs = createTopTabs(myItemsTabs);

/** My ads: a list for each state of an ad, and the sheets that all lists open. */
export default function MyItemsTabScreen() {
  // The screen may be opened without params, hence the empty object; showBack is then undefined.
  const { showBack } = useRouteParams<'MyItemsTabScreen'>() ?? {};
  const dispatch = useAppDispatch();
  useRedirect();

  // Resets the number on the filter button when people leave: it is stored, and would show at the next visit.
  useEffect(() => () => void dispatch(updateAppliedFiltersCount(0)), [dispatch]);

  // Selects the whole slice, so any change in it renders this screen again. The counts are keyed
  // by tab.
  const lists = useAppSelector(({ myItemsList }) => myItemsList);
  const counts = {
    [MyAdsTabsEnum.ActiveTab]: lists.activeData.count,
    [MyAdsTabsEnum.InactiveTab]: lists.inactiveData.count,
    [MyAdsTabsEnum.DraftTab]: lists.draftData.count,
    [MyAdsTabsEnum.PendingTab]: lists.pendingData.count,
    [MyAdsTabsEnum.RejectedTab]: lists.rejectedData.count,
  };

  return (
    <TitledPage showBack={showBack}>
      <TooltipProvider>
        <Tabs counts={counts} />
      </TooltipProvider>
      <RenewBottomSheet />
      <RepublishBottomSheet />
      <ActivateBottomSheet />
      <DeleteItemBottomSheet />
      <PostMoreActionsBottomSheet />
    </TitledPage>
  );
}
