import { useEffect, useRef } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import type { ConversationDetail, ConversationMessage } from '@/api/endpoints/ConversationDetail';
import type { Id } from '@/api/replies';
import { isXiaomi } from '@/platform/deviceInfo';
import { useAppSelector } from '@/store/hooks';
import { findMissing, getRepliesTo } from '@/store/outboxRules';
import { getUserId } from '@/store/userSlice';
import { Unrecorded } from '@/ui/text/Unrecorded';
import { MessageRow } from './MessageRow';

type MessageListProps = { conversation: ConversationDetail; sid: Id };

/** The messages, drawn from the bottom up: the newest is in view at once and stays there as others come. */
export function MessageList({ conversation, sid }: MessageListProps) {
  const userId = useAppSelector(({ user }) => getUserId(user));
  const replies = useAppSelector(({ outbox }) => outbox.replies);
  const newestKey = getRepliesTo(replies, sid).at(-1)?.key;
  const flatList = useRef<FlatList>(null);

  // Whoever writes while looking through older messages sees that it was sent.
  useEffect(() => {
    if (newestKey) flatList.current?.scrollToOffset({ offset: 0, animated: false });
  }, [newestKey]);

  const { users = {}, list = [], is_read_by_other_user: isRead } = conversation;

  // Asked for again: React's compiler wouldn't keep them from above a hook, and each letter would draw all messages.
  const missing = findMissing(getRepliesTo(replies, sid), list, userId).map(({ text }): ConversationMessage => ({
    user_id: userId ?? '',
    body: text,
  }));
  const messages = [...list, ...missing].map((message, index) => ({ message, index })).reverse();
  const lastOwn = Number(isRead) ? list.findLastIndex(({ user_id }) => String(user_id) === String(userId)) : -1;

  return (
    <Unrecorded style={styles.place}>
      <FlatList
        ref={flatList}
        inverted
        // Three screens each way: half the work of a long scroll.
        windowSize={7}
        data={messages}
        keyExtractor={({ index }) => String(index)}
        renderItem={({ item: { message, index } }) => (
          <MessageRow message={message} author={users[message.user_id]} isRead={index === lastOwn} />
        )}
        // Whoever looks through older messages stays there when one comes; within a short message of the newest they see it.
        // Phones hold on to the first row in view: at the newest that is the list's own start, which never moves.
        renderScrollComponent={(props) => (
          <ScrollView
            {...props}
            maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
          />
        )}
        // Upside down: it takes what the messages leave free, so that they stand at the top.
        ListHeaderComponent={View}
        ListHeaderComponentStyle={styles.start}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={isXiaomi ? 'on-drag' : 'none'}
      />
    </Unrecorded>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  content: { flexGrow: 1 },
  start: { flexGrow: 1, minHeight: 1 },
});
