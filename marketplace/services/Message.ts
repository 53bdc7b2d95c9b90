import { page, type Service } from '../call';
import { userCard } from '../cards';

export const Message: Service = {
  getList(call) {
    const { userId, state, say } = call;
    if (userId === undefined) return { list: [], isLastPage: 1, unreadMessages: 0 };
    const rows = state.conversations
      .flatMap(({ id, sid, between, adId, messages, unreadBy }) => {
        const other = state.accounts.get(between[between[0] === userId ? 1 : 0]);
        const latest = messages.at(-1);
        if (!between.includes(userId) || !other || !latest) return [];
        const { name, avatar, avatar_type, account_type, isVerified, business_verified } = userCard(call, other);
        const row = {
          ...{ id, sid, name, avatar, avatartype: avatar_type, account_type, isVerified, business_verified },
          title: say(state.ads.get(adId ?? 0)?.title ?? ''),
          preview: latest.text,
          unread: unreadBy.includes(userId) ? 1 : 0,
        };
        return [{ time: latest.time, row }];
      })
      .sort((a, b) => b.time - a.time)
      .map(({ row }) => row);
    return { ...page(call, rows), unreadMessages: rows.filter(({ unread }) => unread).length };
  },
};
