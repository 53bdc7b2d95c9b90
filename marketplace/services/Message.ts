import { type Call, number, page, type Service, text } from '../call';
import { convert, photo, pictureOf, shortDay, userCard } from '../cards';
import { findPerson } from '../findPerson';
import type { Account, Conversation, Message as Sent } from '../state';
import { DAY, now } from '../time';
import { signedOut } from './SignIn';
import { me } from './User';

const texts = {
  gone: ['This conversation is no longer here.', 'Этой переписки больше нет.', 'Այս նամակագրությունն այլևս չկա։'],
  empty: ['Please write a message.', 'Напишите сообщение.', 'Գրեք հաղորդագրություն։'],
  blocked: [
    'You can’t write to this user.',
    'Вы не можете писать этому пользователю.',
    'Դուք չեք կարող գրել այս օգտատիրոջը։',
  ],
  sent: ['Your message was sent.', 'Сообщение отправлено.', 'Ձեր հաղորդագրությունն ուղարկված է։'],
  name: ['Your name', 'Ваше имя', 'Ձեր անունը'],
  message: ['Your message', 'Ваше сообщение', 'Ձեր հաղորդագրությունը'],
  attach: ['Attach my resume', 'Прикрепить моё резюме', 'Կցել իմ ռեզյումեն'],
  resume: ['Resume', 'Резюме', 'Ռեզյումե'],
  noResume: [
    'Employers answer sooner to people with a resume.',
    'Работодатели быстрее отвечают тем, у кого есть резюме.',
    'Գործատուներն ավելի արագ են պատասխանում նրանց, ովքեր ռեզյումե ունեն։',
  ],
  addResume: ['Create a resume', 'Создать резюме', 'Ստեղծել ռեզյումե'],
  safety: ['Stay safe', 'Будьте осторожны', 'Զգույշ եղեք'],
  safetyInfo: [
    'Never pay before you have seen the goods.',
    'Не платите, пока не увидели товар.',
    'Մի՛ վճարեք, քանի դեռ չեք տեսել ապրանքը։',
  ],
  fromAd: ['Interested in the ad', 'По объявлению', 'Հետաքրքրված է հայտարարությամբ'],
} as const;

/** The category whose ads people answer with a resume. */
const JOBS = 61;

const otherOf = ({ between }: Conversation, userId: number) => between[between[0] === userId ? 1 : 0];

const find = ({ state, userId = 0 }: Call, isIt: (conversation: Conversation) => boolean) =>
  state.conversations.find((conversation) => conversation.between.includes(userId) && isIt(conversation));

const unreadOf = ({ state, userId = 0 }: Call) =>
  state.conversations.filter(({ unreadBy }) => unreadBy.includes(userId)).length;

const timeOf = (call: Call, time: number) => {
  const clock = new Date(time * 1000).toLocaleTimeString('en-GB', { hour: '2-digit', minute: '2-digit' });
  return now() - time < DAY ? clock : shortDay(call, time);
};

const resumePart = (call: Call, id: number) => ({ type: 'resume', id, name: call.say(texts.resume) });

function describe(call: Call, message: Sent) {
  const { fromId, text: body, time, isFirst, hasResume } = message;
  return {
    user_id: fromId,
    date: timeOf(call, time),
    body,
    ...(isFirst && {
      userLabel: { label: call.say(texts.fromAd), color: '#0078F9', bgcolor: '#DFEDFF' },
      info: [`${call.say(texts.name)}: ${call.say(call.state.accounts.get(fromId)?.name ?? '')}`],
      notice: { title: call.say(texts.safety), body: call.say(texts.safetyInfo) },
    }),
    ...(hasResume && { attachment: resumePart(call, fromId) }),
  };
}

/** Adds a message; the other side has something to read then. */
function write(call: Call, conversation: Conversation, message: Omit<Sent, 'fromId' | 'time'>) {
  const { userId = 0 } = call;
  conversation.messages.push({ ...message, fromId: userId, time: now() });
  const other = otherOf(conversation, userId);
  if (!conversation.unreadBy.includes(other)) conversation.unreadBy.push(other);
}

/** Whom a first message goes to, and about which ad. */
function getAddressee(call: Call): { seller?: Account; adId?: number; isJob?: boolean } {
  const { state } = call;
  const ad = state.ads.get(number(call, 'id'));
  if (!ad) return { seller: findPerson(call, call.query.uid) };
  return { seller: state.accounts.get(ad.sellerId), adId: ad.id, isJob: ad.categoryId === JOBS };
}

const setBlocked = (isBlocked: boolean) => (call: Call) => {
  const conversation = find(call, ({ id }) => id === number(call, 'id'));
  const account = me(call);
  if (!conversation || !account) return { ok: 0, message: call.say(texts.gone) };
  const other = otherOf(conversation, account.id);
  account.blocked = [...account.blocked.filter((id) => id !== other), ...(isBlocked ? [other] : [])];
  return { ok: 1 };
};

export const Message: Service = {
  getList(call) {
    const { userId, state, say } = call;
    if (userId === undefined) return { list: [], isLastPage: 1, unreadMessages: 0 };
    const rows = state.conversations
      .flatMap((conversation) => {
        const { id, sid, between, adId, messages, unreadBy } = conversation;
        const other = state.accounts.get(otherOf(conversation, userId));
        const latest = messages.at(-1);
        if (!between.includes(userId) || !other || !latest) return [];
        const { name, avatar, avatar_type, account_type, isVerified, business_verified } = userCard(call, other);
        const row = {
          ...{ id, sid, name, avatar, avatartype: avatar_type, account_type, isVerified, business_verified },
          title: say(state.ads.get(adId ?? 0)?.title ?? ''),
          preview: latest.text,
          unread: unreadBy.includes(userId) ? 1 : 0,
          ...(latest.hasResume && { attachment: resumePart(call, latest.fromId) }),
        };
        return [{ time: latest.time, row }];
      })
      .sort((a, b) => b.time - a.time)
      .map(({ row }) => row);
    return { ...page(call, rows), unreadMessages: unreadOf(call) };
  },

  getInfo(call) {
    const { state, userId = 0 } = call;
    const conversation = find(call, ({ sid }) => sid === text(call, 'sid'));
    if (!conversation) return { message: call.say(texts.gone) };
    conversation.unreadBy = conversation.unreadBy.filter((id) => id !== userId);
    const { id, between, messages, adId = 0, unreadBy } = conversation;
    const ad = state.ads.get(adId);
    const users = between.flatMap((party) => {
      const account = state.accounts.get(party);
      return account ? [[party, userCard(call, account)]] : [];
    });
    const other = otherOf(conversation, userId);
    return {
      id,
      users: Object.fromEntries(users),
      list: messages.map((message) => describe(call, message)),
      ...(ad && {
        title: [call.say(ad.title), ad.price && convert(ad.price, ad.currency)].filter(Boolean).join(', '),
        thumbnail: ad.photos[0] && photo(call, ad.photos[0]),
        item_id: ad.id,
        item_deleted: ad.status === 9 ? 1 : 0,
      }),
      is_read_by_other_user: !unreadBy.includes(other),
      blocked: state.accounts.get(userId)?.blocked.includes(other) ?? false,
    };
  },

  Reply(call) {
    const { state, userId = 0 } = call;
    const conversation = find(call, ({ sid }) => sid === text(call, 'sid'));
    if (!conversation) return { error_msg: call.say(texts.gone) };
    if (state.accounts.get(otherOf(conversation, userId))?.blocked.includes(userId))
      return { error_msg: call.say(texts.blocked) };
    write(call, conversation, { text: JSON.parse(String(call.body.body)) });
    return { ok: 1 };
  },

  delete(call) {
    const conversation = find(call, ({ id }) => id === number(call, 'id'));
    if (!conversation) return { ok: 0, message: call.say(texts.gone) };
    call.state.conversations = call.state.conversations.filter((other) => other !== conversation);
    return { ok: 1, unreadMessages: unreadOf(call) };
  },

  blockUserByMessageId: setBlocked(true),
  unblockUserByMessageId: setBlocked(false),

  getSendForm(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const { seller, isJob } = getAddressee(call);
    if (!seller) return { error_msg: call.say(texts.gone) };
    return {
      0: {
        your_name: { name: 'your_name', type: 'text', label: call.say(texts.name) },
        your_message: { name: 'your_message', type: 'textarea', label: call.say(texts.message) },
        ...(isJob && { attach_my_resume: { name: 'attach_my_resume', type: 'switch', label: call.say(texts.attach) } }),
      },
      ...(isJob &&
        !account.resume && { resume: { info: call.say(texts.noResume), button: call.say(texts.addResume) } }),
    };
  },

  send(call) {
    const account = me(call);
    const { seller, adId, isJob } = getAddressee(call);
    if (!account || !seller) return { error_msg: call.say(account ? texts.gone : signedOut) };
    const { your_message: message, attach_my_resume: attached } = call.body;
    if (!String(message ?? '').trim())
      return { errors: { your_message: { label: call.say(texts.message), message: call.say(texts.empty) } } };
    if (seller.blocked.includes(account.id)) return { error_msg: call.say(texts.blocked) };

    const id = Math.max(0, ...call.state.conversations.map((conversation) => conversation.id)) + 1;
    const conversation: Conversation = {
      ...{ id, sid: `c${id}`, adId, between: [account.id, seller.id], messages: [], unreadBy: [] },
    };
    call.state.conversations.push(conversation);
    const hasResume = !!isJob && !!account.resume && attached === '1';
    write(call, conversation, { text: String(message), isFirst: true, hasResume });
    return { message: `${call.say(texts.sent)}<br>${pictureOf(call, seller) && call.say(seller.name)}` };
  },
};
