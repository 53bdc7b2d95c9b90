import { useTranslation } from 'react-i18next';
import { useMessageDeleteMutation } from '@/api/endpoints/messages';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { useAppDispatch } from '@/store/hooks';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { removeConversation, takeUnreadMessages } from './conversationEdits';

/** Asks first, then deletes the conversation and takes it out of the inbox. */
export function useDeleteConversation() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [deleteMessage] = useMessageDeleteMutation();

  return ({ id, sid }: { id: Id; sid: Id }, onDeleted?: () => void) =>
    actionConfirmationBottomSheetRef.current?.open({
      title: t('delete_message'),
      description: t('delete_message_info'),
      buttonText: t('delete'),
      buttonType: 'error',
      onConfirm: async () => {
        const errorOf = (reply: unknown) => refusalOf(reply, 'ok');
        const reply = await withLoadingVeil(() => deleteMessage({ params: { id } }), { errorOf });
        if (!reply) return;
        dispatch(removeConversation(sid));
        dispatch(takeUnreadMessages(reply.unreadMessages));
        onDeleted?.();
      },
    });
}
