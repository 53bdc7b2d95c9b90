import { useEffect, useState } from 'react';
import type { ConversationDetail, ConversationMessage } from '@/api/endpoints/ConversationDetail';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { ScreenReaderText } from '@/ui/text/ScreenReaderText';

/**
 * In ms: how long the announced text stays. If it stayed for good, an equal message wouldn't be announced, and
 * Android's screen reader would find the message twice.
 */
const ANNOUNCING_TIME = 1000;

type NewAnswersProps = {
  conversation: ConversationDetail;
  /** Messages loaded before this turns true aren't announced. */
  isUpToDate: boolean;
};

/** Makes screen readers announce new messages while the conversation is open. */
export function NewAnswers({ conversation: { users = {}, list = [] }, isUpToDate }: NewAnswersProps) {
  const userId = useAppSelector(({ user }) => getUserId(user));
  const answers = list.filter(({ user_id }) => String(user_id) !== String(userId));
  const [known, setKnown] = useState<number>();
  const [text, setText] = useState('');

  if (isUpToDate && answers.length !== known) {
    const news = answers.slice(known ?? answers.length);
    const say = ({ user_id, body, attachment, notice }: ConversationMessage) =>
      [users[user_id]?.name, body || attachment?.name || notice?.title].filter(Boolean).join(': ');
    setKnown(answers.length);
    setText(news.map(say).join('\n'));
  }

  useEffect(() => {
    if (!text) return;
    const timer = setTimeout(() => setText(''), ANNOUNCING_TIME);
    return () => clearTimeout(timer);
  }, [text]);

  return <ScreenReaderText text={text} />;
}
