import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { buildDataForItems } from '@/common/buildDataForItems';
import { AccountBanType } from '@/common/enums';
import { setOwnAdCounts } from '@/store/myItemsListSlice';
import { sameSession } from '@/store/sameSession';
import { setSavedItemsData } from '@/store/savedItemsSlice';
import { setAccountType, setPayments, setUserData } from '@/store/userSlice';
import { api } from './api';
import type { AccountMenuData } from './endpoints/AccountMenuData';
import type { AppInitData } from './endpoints/AppInitData';
import type { BanRecord, UserMeData } from './endpoints/UserMeData';

type Request<Reply> = {
  dispatch: ThunkDispatch<unknown, unknown, UnknownAction>;
  getState: () => unknown;
  queryFulfilled: Promise<{ data: Reply }>;
  getCacheEntry: () => { data?: unknown };
};

/** Runs `act` on a reply once it is there. A failed request is ignored, a malformed reply is logged. */
const onReply =
  <Reply>(act: (reply: Reply, dispatch: Request<Reply>['dispatch'], isFirst: boolean) => void) =>
  async (_argument: unknown, { dispatch, getState, queryFulfilled, getCacheEntry }: Request<Reply>) => {
    const isFirst = !getCacheEntry().data;
    const isSameSession = sameSession(getState);
    const reply = await queryFulfilled.catch(() => undefined);
    if (!reply?.data || !isSameSession()) return;
    try {
      act(reply.data, dispatch, isFirst);
    } catch (error) {
      console.debug('A reply could not be read in full:', error);
    }
  };

export const onAppInit = onReply<AppInitData>(({ adCounts, extra }, dispatch, isFirst) => {
  // The first time, the app has only just loaded the replies with these tags.
  if (!isFirst) dispatch(api.util.invalidateTags(['UserInfo', 'InactiveItems', 'ReviewCounters', 'Reviews', 'Saves']));
  if (adCounts) dispatch(setOwnAdCounts(adCounts));
  if (extra?.savedItems) {
    const { ads, searches, users } = extra.savedItems;
    dispatch(
      setSavedItemsData({
        ads: buildDataForItems(ads),
        searches: buildDataForItems(searches),
        users: buildDataForItems(users),
      }),
    );
  }
});

const isBan = (ban: BanRecord | null) => String(ban?.type) === AccountBanType.Ban;

export const onUserMe = onReply<UserMeData>(({ user, payments }, dispatch) => {
  if (user) {
    const { avatar, name, email, account_type, rules_accepted, banData, verification_status, isVerified } = user;
    const isUserBanned = [banData ?? []].flat().some(isBan);
    dispatch(
      setUserData({
        avatar,
        name,
        // Without an email in the reply, the one from the sign-in stays.
        ...(email !== undefined && { email }),
        account_type,
        rules_accepted,
        isUserBanned,
        verification_status: { ...verification_status, isVerified },
      }),
    );
  }
  if (payments) dispatch(setPayments({ minAmount: payments.minAmount, maxAmount: payments.maxAmount }));
});

/** The account type may be another one than in `getUserMe`: a paid plan may have ended since. */
export const onAccountMenu = onReply<AccountMenuData>(({ personalData }, dispatch) => {
  if (personalData?.accountType !== undefined) dispatch(setAccountType(personalData.accountType));
});
