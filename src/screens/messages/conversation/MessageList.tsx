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

/** The messages in an inverted list, which opens at the newest one and stays there as others arrive. */
export function MessageList({ conversation, sid }: MessageListProps) {
  const userId = useAppSelector(({ user }) => getUserId(user));
  const replies = useAppSelector(({ outbox }) => outbox.replies);
  const newestKey = getRepliesTo(replies, sid).at(-1)?.key;
  const flatList = useRef<FlatList>(null);

  // After sending, scrolls to the newest message, so that people see theirs.
  useEffect(() => {
    if (newestKey) flatList.current?.scrollToOffset({ offset: 0, animated: false });
  }, [newestKey]);

  const { users = {}, list = [], is_read_by_other_user: isRead } = conversation;

  // A second call of `getRepliesTo`, as React's compiler memoizes only what is below the hooks. With the result of the
  // first, each typed letter would redraw all rows.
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
        // Three screens each way instead of the default ten: half the work in a long scroll.
        windowSize={7}
        data={messages}
        keyExtractor={({ index }) => String(index)}
        renderItem={({ item: { message, index } }) => (
          <MessageRow message={message} author={users[message.user_id]} isRead={index === lastOwn} />
        )}
        // When a message arrives, the others stay in place. Near the end, the list scrolls to the new one instead:
        // there, phones hold on to the empty header, which never moves.
        renderScrollComponent={(props) => (
          <ScrollView
            {...props}
            maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
          />
        )}
        // At the bottom, since the list is inverted. Takes the free space, so that few messages stand at the top.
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
