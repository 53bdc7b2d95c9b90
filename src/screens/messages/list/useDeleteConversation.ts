/*
 * Deletes a conversation in two steps: the hook returns a function that opens the shared
 * confirmation sheet, and the sheet's confirm button sends the request under a loading veil. The
 * request names the message by id, while the check afterwards and the change in the store go by
 * sid, so callers have to pass both. The inbox changes once a reply has come through; until then
 * the conversation stays listed.
 */
import { useTranslation } from 'react-i18next';
import { isGone } from '@/api/endpoints/ConversationDetail';
import { messagesApi, useMessageDeleteMutation } from '@/api/endpoints/messages';
import { reloadQuery } from '@/api/reloadQuery';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { removeConversation, showUnreadMessages } from '@/store/conversationEdits';
import { useAppDispatch } from '@/store/hooks';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';

/** Asks first, then deletes the conversation and takes it out of the inbox. */
export function useDeleteConversation() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [deleteMessage] = useMessageDeleteMutation();

  /** An error may mean a lost answer or a second try: if the conversation is gone, it counts as deleted. */
  const deleteSurely = async (id: Id, sid: Id) => {
    // A refusal can arrive in an answer without an error, so both are checked before the deletion
    // counts as done.
    const answer = await deleteMessage({ params: { id } });
    if (!answer.error && !refusalOf(answer.data, 'ok')) return answer;
    const { data, isError } = await dispatch(reloadQuery(messagesApi.endpoints.getMessageInfo, { sid }));
    // If the reload fails or still finds the conversation, the first answer goes back, so that its
    // own error is what gets reported.
    return !isError && data && isGone(data) ? { data: { ok: 1 } } : answer;
  };

  return ({ id, sid }: { id: Id; sid: Id }, onDeleted?: () => void) =>
    actionConfirmationBottomSheetRef.current?.open({
      title: t('delete_message'),
      description: t('delete_message_info'),
      buttonText: t('delete'),
      buttonType: 'error',
      onConfirm: async () => {
        const errorOf = (reply: unknown) => refusalOf(reply, 'ok');
        const reply = await withLoadingVeil(() => deleteSurely(id, sid), { errorOf });
        // Without a reply nothing was deleted: the store stays as it is and onDeleted isn't
        // called.
        if (!reply) return;
        dispatch(removeConversation(sid));
        dispatch(showUnreadMessages(reply.unreadMessages));
        onDeleted?.();
      },
    });
}
