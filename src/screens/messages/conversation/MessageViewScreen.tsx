/*
 * Loads a conversation and puts its parts together, from the bar down to the reply field. The
 * bar's menu reports an index, which leads either to deletion or to a sheet that asks before
 * blocking or unblocking. If the other person is blocked, a notice takes the place of the ad, the
 * messages and the field, but the bar stays, so its menu can still unblock.
 */
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBlockUserByMessageIdMutation, useUnblockUserByMessageIdMutation } from '@/api/endpoints/messages';
import { refusalOf } from '@/api/refusalOf';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { RequestPage } from '@/frames/RequestPage';
import { useNestedNavigation } from '@/frames/useNestedNavigation';
import BlockedUser from '@/img/userblock.svg';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useDeleteConversation } from '../list/useDeleteConversation';
import { AdHeader } from './AdHeader';
import { MessageList } from './MessageList';
import { MessageScreenNavBar } from './MessageScreenNavBar';
import { NewAnswers } from './NewAnswers';
import { ReplyRow } from './ReplyRow';
import { useConversation } from './useConversation';
import { useReplyText } from './useReplyText';

/** One conversation: the ad that it is about, the messages, and the field for an answer. */
export default function MessageViewScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { goBack } = useNestedNavigation();
  const { message } = useRouteParams<'MessageViewScreen'>();
  const { sid } = message;
  // Held by the screen and not by `ReplyRow`, so the typed text doesn't depend on that row staying
  // mounted.
  const reply = useReplyText(sid);
  const request = useConversation();
  const { data } = request;
  // Goes through `Number` because the string '0' would otherwise count as true. Before the data
  // arrives, nobody counts as blocked.
  const isBlocked = !!Number(data?.blocked ?? 0);
  const [blockUser] = useBlockUserByMessageIdMutation();
  const [unblockUser] = useUnblockUserByMessageIdMutation();
  const deleteConversation = useDeleteConversation();

  // Prefers the id from the loaded conversation, then the one from the route, and falls back on
  // `sid` if both are missing.
  const getId = () => data?.id ?? message.id ?? sid;

  // Only opens the question; the request goes out when the user confirms. `blocks` is the wanted
  // state, not the current one.
  const setBlocked = (blocks: boolean) =>
    actionConfirmationBottomSheetRef.current?.open({
      title: t(blocks ? 'block_user' : 'unblock_user'),
      description: t(blocks ? 'block_user_info' : 'unblock_user_info'),
      buttonText: t(blocks ? 'block' : 'unblock'),
      buttonType: blocks ? 'error' : 'secondary',
      onConfirm: async () => {
        const send = blocks ? blockUser : unblockUser;
        const errorOf = (reply: unknown) => refusalOf(reply, 'ok');
        // Leaves the screen only after a success. Otherwise the conversation stays open, and the
        // user can try again.
        if (await withLoadingVeil(() => send({ id: getId() }), { errorOf })) goBack();
      },
    });

  // Index 0 deletes and any other index flips the blocking. `goBack` is handed on to the deletion,
  // not called here.
  const kebabMenuActions = (index: number) => {
    if (index === 0) deleteConversation({ id: getId(), sid }, goBack);
    else setBlocked(!isBlocked);
  };

  return (
    <RequestPage
      request={request}
      keepsContent={false}
      // A blocked person can be unblocked here, so the server's `message` doesn't replace the screen.
      noticeOf={isBlocked ? () => null : undefined}
    >
      {(conversation) => (
        <KeyboardAvoidingView
          behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
          style={[styles.page, { backgroundColor: colors.bgPrimary, paddingBottom: bottom }]}
        >
          <MessageScreenNavBar isBlocked={isBlocked} kebabMenuActions={kebabMenuActions} />
          {isBlocked ? (
            <NoItemsInfoElement icon={BlockedUser} title={t('user_is_blocked')} />
          ) : (
            <>
              <AdHeader conversation={conversation} />
              <MessageList conversation={conversation} sid={sid} />
              <NewAnswers conversation={conversation} isUpToDate={request.isUpToDate} />
              <ReplyRow {...reply} conversation={conversation} sid={sid} />
            </>
          )}
        </KeyboardAvoidingView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'flex-end' } });
