/*
 * Lists the blocked users and lets them be unblocked after a confirmation. The query's reply goes
 * through the request page to a list of rows, or to a placeholder when there is nobody to show. A
 * press on a row opens the shared confirmation sheet, and confirming there runs the mutation under
 * the loading veil. The screen keeps no copy of the list, so a row disappears when the reloaded
 * reply no longer has it.
 */
import { FlashList } from '@shopify/flash-list';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { refusalOf } from '@/api/refusalOf';
import { useGetBlockedUsersQuery, useGetUnblockUserMutation } from '@/api/endpoints/messages';
import type { BlockedUserEntry } from '@/api/endpoints/SecurityReplies';
import { layoutAnimate } from '@/common/layoutAnimate';
import { EmptyElement } from '@/frames/EmptyElement';
import { FollowedScrollView } from '@/frames/FollowedScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { TitledPage } from '@/frames/TitledPage';
import { useNavBar } from '@/frames/useNavBar';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { BlockedUser } from './BlockedUser';
import { EmptyBlockedUsersIcon } from './EmptyBlockedUsersIcon';

/** People who can't write to this account; a press offers to unblock them. */
export default function BlockedUsersScreen() {
  const { t } = useTranslation();
  const { largeHeaderHeight } = useNavBar();
  const request = useGetBlockedUsersQuery();
  const [unblockUser] = useGetUnblockUserMutation();

  // Runs once, when the screen mounts.
  useEffect(() => layoutAnimate(), []);

  // The list reloads by itself: unblocking invalidates its tag.
  const unblock = async ({ user_id: id }: BlockedUserEntry) => {
    // The reply is checked against "ok", while the deletion requests of this folder are checked
    // against "success". A refused request gives no reply here, so the list isn't animated for a
    // change that didn't happen.
    const reply = await withLoadingVeil(() => unblockUser({ id }), { errorOf: (answer) => refusalOf(answer, 'ok') });
    if (reply) layoutAnimate();
  };

  // The sheet is shared through a ref, so all its texts are passed on each opening; if no sheet is
  // mounted, the press does nothing.
  const ask = (user: BlockedUserEntry) =>
    actionConfirmationBottomSheetRef.current?.open({
      title: t('unblock_user'),
      description: t('unblock_user_info'),
      buttonText: t('unblock'),
      buttonType: 'secondary',
      // The closure holds the entry of the pressed row, so a reload while the sheet is open can't
      // change who gets unblocked.
      onConfirm: () => unblock(user),
    });

  // Just null is replaced by an empty object; undefined goes through as it is, so a reply that
  // hasn't come yet isn't taken for an empty list. The empty object has no list, which leads to
  // the same placeholder as a list of length 0.
  return (
    // An empty reply, read as null, means that nobody is blocked.
    <RequestPage
      request={{ ...request, data: request.data === null ? {} : request.data }}
      // After a failed reload, the old list might show people who are unblocked already.
      keepsContent={false}
      noticeOf={() => false}
    >
      {({ list }) => (
        <TitledPage>
          {list?.length ? (
            <FlashList
              data={list}
              keyExtractor={({ user_id: id }) => String(id)}
              renderScrollComponent={FollowedScrollView}
              contentContainerStyle={{ paddingTop: largeHeaderHeight, paddingHorizontal: 20, paddingBottom: 20 }}
              renderItem={({ item }) => (
                <BlockedUser
                  image={item.avatar}
                  imageType={item.is_business ? 'square' : 'round'}
                  name={item.name}
                  subtitle={item.member_since}
                  onPress={() => ask(item)}
                />
              )}
            />
          ) : (
            <EmptyElement
              icon={<EmptyBlockedUsersIcon />}
              title={t('empty_blocked_users_title')}
              description={t('empty_blocked_users_description')}
            />
          )}
        </TitledPage>
      )}
    </RequestPage>
  );
}
