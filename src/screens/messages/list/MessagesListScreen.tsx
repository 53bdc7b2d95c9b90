/*
 * Shows the user's conversations page by page, with a delete button behind each row and, if
 * wanted, an invitation to allow notifications. `usePagedList` loads the rows and reads and writes
 * the first page in the query cache, so edits made there by other code can reach the list. Each
 * new reply also passes its unread number on to the store. A press on a row opens the conversation
 * and marks it as read.
 */
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import type { Conversation } from '@/api/endpoints/ConversationPage';
import { messagesApi } from '@/api/endpoints/messages';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { SwipeableList } from '@/frames/swipe/SwipeableList';
import { useTabBar } from '@/frames/useTabBar';
import Delete from '@/img/delete.svg';
import { useOpenRoute } from '@/routing/openRoute';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { YellowBoxElement } from '@/ui/notices/YellowBoxElement';
import { getInboxArgument, markAsRead, showUnreadMessages } from '@/store/conversationEdits';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ConversationRow } from './ConversationRow';
import { EmptyMessagesIcon } from './EmptyMessagesIcon';
import { useDeleteConversation } from './useDeleteConversation';
import { usePushInvitation } from './usePushInvitation';

const { messagesFetchData } = messagesApi.endpoints;

/** The inbox: all conversations about ads. */
export default function MessagesListScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const userToken = useAppSelector(({ user }) => user.userToken);
  const invitation = usePushInvitation();
  const deleteConversation = useDeleteConversation();
  const { colors } = useAppTheme();
  const { showTabBar } = useTabBar();
  useWhenFocused(showTabBar);

  // The token is part of the search, so another account gets a list of its own, and without a
  // token nothing is requested.
  const list = usePagedList(messagesFetchData, {
    search: { userToken },
    skip: !userToken,
    rowKey: 'sid',
    firstPage: 'joins',
    reloadsOnFocus: true,
    home: {
      select: (state) => messagesFetchData.select(getInboxArgument(state))(state).data?.list,
      // Patches the cached first page of this token. `list` comes after both spreads, so the rows
      // passed in win over those in `reply`, while the other fields of `reply` replace the cached
      // ones.
      keep: (rows, reply) =>
        messagesApi.util.updateQueryData('messagesFetchData', { pg: 1, userToken }, (current) => ({
          ...current,
          ...reply,
          list: rows,
        })),
    },
  });

  // An effect event sees the current `list` without being a dependency, so the effect below runs
  // only when `list.latest` changes, not at each render.
  const countUnread = useEffectEvent(() => dispatch(showUnreadMessages(list.latest?.unreadMessages)));
  useEffect(() => {
    countUnread();
  }, [list.latest]);

  // The label names the conversation, so that screen readers can tell the buttons apart. Without a
  // name, `filter` drops the empty part and no colon is left over.
  const getButtons = (conversation: Conversation) => [
    {
      image: Delete,
      tintColor: colors.text100,
      accessibilityLabel: [t('delete'), conversation.name].filter(Boolean).join(': '),
      onPress: deleteConversation,
    },
  ];

  // The empty notice depends on there being no rows. `numRightButtons` has to agree with the
  // single button that `getButtons` returns.
  return (
    <PagedList
      list={list}
      renderItem={({ item }) => (
        <ConversationRow
          conversation={item}
          onPress={() => {
            openRoute('MessageViewScreen', { message: item, navigationTitle: item.name });
            // Loading the conversation marks it as read on the server; this brings the app's own
            // data in line.
            dispatch(markAsRead(item));
          }}
        />
      )}
      header={
        invitation.isWanted ? (
          <YellowBoxElement
            message={t('enable_notifications_info')}
            buttonText={t('enable_notifications')}
            onPress={invitation.allow}
          />
        ) : undefined
      }
      noticeOf={() =>
        !list.rows.length && (
          <EmptyElement
            icon={<EmptyMessagesIcon />}
            title={t('empty_messages_title')}
            description={t('empty_messages_description')}
          />
        )
      }
      renderList={(props) => <SwipeableList {...props} numRightButtons={1} rightButtons={getButtons} />}
    />
  );
}
