import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLazyGetAccountMenuQuery } from '@/api/endpoints/user';
import { Page } from '@/frames/Page';
import { RequestContent } from '@/frames/RequestContent';
import { TitledPage } from '@/frames/TitledPage';
import { useReloadOnReturn } from '@/frames/useReloadOnReturn';
import { HomepagePromotionBottomSheet } from '@/screens/promotion/homepage/HomepagePromotionBottomSheet';
import { FillBalanceBottomSheet } from '@/screens/wallet/top-up/FillBalanceBottomSheet';
import { useAppSelector } from '@/store/hooks';
import { invalidateUserData } from '@/store/invalidate';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { AccountMenu } from './AccountMenu';
import { useOpenAccountRow } from './useOpenAccountRow';

/** The first screen of the account tab: the person's profile card, and the menu that the server describes. */
export default function AccountScreen() {
  const isFocused = useIsFocused();
  const token = useAppSelector(({ user }) => user.userToken);
  const [getMenu, reply] = useLazyGetAccountMenuQuery();
  const topUpSheet = useRef<SheetHandle<[]>>(null);
  const promotionSheet = useRef<SheetHandle<[]>>(null);
  const openRow = useOpenAccountRow({ promotion: () => promotionSheet.current?.open() });

  const reload = () => {
    invalidateUserData();
    return getMenu({});
  };
  const menu = useReloadOnReturn({ ...reply, refetch: reload });

  // Reloads the menu on each visit, since other screens may have changed it.
  const reloadOnReturn = useEffectEvent(reload);
  useEffect(() => {
    if (isFocused && token) reloadOnReturn();
  }, [isFocused, token]);

  return (
    <>
      <RequestContent
        request={{ ...menu, refetch: () => getMenu({}) }}
        keepsContent={false}
        frame={(state, isLoading) =>
          isLoading ? <Page type="loading" /> : <TitledPage showNavbarHeader={false}>{state}</TitledPage>
        }
      >
        {(data) => (
          <AccountMenu menu={data} openRow={openRow} onAddFunds={() => topUpSheet.current?.open()} onRefresh={reload} />
        )}
      </RequestContent>
      {/* Outside the menu, which a failed reload removes: people may be paying in one of these sheets. */}
      <FillBalanceBottomSheet ref={topUpSheet} />
      <HomepagePromotionBottomSheet ref={promotionSheet} />
    </>
  );
}
