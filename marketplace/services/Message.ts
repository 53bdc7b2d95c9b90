import { page, type Service } from '../call';
import { adCard, day, userCard } from '../cards';

export const Message: Service = {
  getList(call) {
    const { userId, state } = call;
    const own = userId === undefined ? [] : state.conversations.filter(({ between }) => between.includes(userId));
    const latest = (conversation: (typeof own)[number]) => conversation.messages.at(-1) ?? conversation.messages[0];
    own.sort((a, b) => latest(b).time - latest(a).time);
    const rows = own.map((conversation) => {
      const other = state.accounts.get(conversation.between.find((id) => id !== userId) ?? 0);
      const ad = conversation.adId === undefined ? undefined : state.ads.get(conversation.adId);
      return {
        id: conversation.id,
        sid: conversation.sid,
        user: other && userCard(call, other),
        item: ad && adCard(call, ad),
        text: latest(conversation).text,
        date: day(call, latest(conversation).time),
        unread: userId !== undefined && conversation.unreadBy.includes(userId) ? 1 : 0,
      };
    });
    return { ...page(call, rows), unreadMessages: rows.filter(({ unread }) => unread).length };
  },
};
