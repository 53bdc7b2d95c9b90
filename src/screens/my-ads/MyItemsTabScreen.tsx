import { createTopTabs } from '@/frames/createTopTabs';
import { TitledPage } from '@/frames/TitledPage';
import { MyAdsTabsEnum } from '@/common/enums';
import { useAppSelector } from '@/store/hooks';
import { ActivateBottomSheet } from './actions/ActivateBottomSheet';
import { DeleteItemBottomSheet } from './actions/DeleteItemBottomSheet';
import { PostMoreActionsBottomSheet } from './actions/PostMoreActionsBottomSheet';
import { RenewBottomSheet } from './renewal/RenewBottomSheet';
import { RepublishBottomSheet } from './republish/RepublishBottomSheet';
import { myItemsTabs } from './routes';

const Tabs = createTopTabs(myItemsTabs);

/** My ads: a list for each state of an ad, and the sheets that all lists open. */
export default function MyItemsTabScreen() {
  const lists = useAppSelector(({ myItemsList }) => myItemsList);
  const counts = {
    [MyAdsTabsEnum.ActiveTab]: lists.activeData.count,
    [MyAdsTabsEnum.InactiveTab]: lists.inactiveData.count,
    [MyAdsTabsEnum.DraftTab]: lists.draftData.count,
    [MyAdsTabsEnum.PendingTab]: lists.pendingData.count,
    [MyAdsTabsEnum.RejectedTab]: lists.rejectedData.count,
  };

  return (
    <TitledPage>
      <Tabs counts={counts} />
      <RenewBottomSheet />
      <RepublishBottomSheet />
      <ActivateBottomSheet />
      <DeleteItemBottomSheet />
      <PostMoreActionsBottomSheet />
    </TitledPage>
  );
}
