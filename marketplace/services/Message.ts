/*
 * Keeps the conversations between buyers and sellers: listing, opening, answering, deleting and
 * blocking, and the form for a first message. First messages and replies go through different
 * checks but end in the same function, which stores the message, marks it unread and notifies the
 * other person. A conversation is one shared record for both people, so what differs between them,
 * such as unread and deleted, is kept in it by user id. Blocks belong to the accounts instead.
 */
import { writePrice } from '../ads/cards';
import { findAd } from '../ads/findAd';
import { type Call, number, page, type Service, text } from '../common/call';
import type { Account, Conversation, Message as Sent } from '../common/state';
import { dayOf, now, yearOf } from '../common/time';
import { photo, shortDate, shortDay, timeOfDay } from '../common/written';
import { conversationsOf, countUnread, messagesFor } from '../people/conversations';
import { findPerson } from '../people/findPerson';
import { me, signedOut } from '../people/me';
import { userCard } from '../people/userCard';

const texts = {
  noAd: ['This ad is no longer here.', 'Этого объявления больше нет.', 'Այս հայտարարությունն այլևս չկա։'],
  gone: ['This conversation is no longer here.', 'Этой переписки больше нет.', 'Այս նամակագրությունն այլևս չկա։'],
  empty: ['Please write a message.', 'Напишите сообщение.', 'Գրեք հաղորդագրություն։'],
  blocked: [
    'You can’t write to this user.',
    'Вы не можете писать этому пользователю.',
    'Դուք չեք կարող գրել այս օգտատիրոջը։',
  ],
  blockedByYou: [
    'You have blocked this user. To write, unblock them first.',
    'Вы заблокировали этого пользователя. Чтобы написать, сначала разблокируйте его.',
    'Դուք արգելափակել եք այս օգտատիրոջը։ Գրելու համար նախ արգելաբացեք նրան։',
  ],
  oneself: ['You can’t write to yourself.', 'Нельзя написать самому себе.', 'Դուք չեք կարող գրել ինքներդ Ձեզ։'],
  sent: ['Your message was sent.', 'Сообщение отправлено.', 'Ձեր հաղորդագրությունն ուղարկված է։'],
  name: ['Your name', 'Ваше имя', 'Ձեր անունը'],
  signature: ['Name', 'Имя', 'Անուն'],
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

/** Vacancies: people can answer them with a resume. */
const JOBS = 61;

/**
 * Expects the id of one of the two people. Given any other id, it returns the first of them.
 */
const otherOf = ({ between }: Conversation, userId: number) => between[between[0] === userId ? 1 : 0];

/** "18:30"; "5 Mar, 18:30" from the next day on, and "5 Mar 2026, 18:30" from the next year on. */
function timeOf(call: Call, time: number) {
  const clock = timeOfDay(time);
  // Compares calendar days, not hours: a message from 23:50 gets its date ten minutes later.
  if (dayOf(time) === dayOf(now())) return clock;
  const writeDay = yearOf(time) === yearOf(now()) ? shortDay : shortDate;
  return `${writeDay(call, time)}, ${clock}`;
}

const resumePart = (call: Call, id: number) => ({ type: 'resume', id, name: call.say(texts.resume) });

/**
 * Builds a message as the app shows it. The ad label, the signature and the safety notice go only
 * with messages sent from the form of a first message, while a resume is shown wherever one was
 * attached.
 */
function describe(call: Call, { adId }: Conversation, message: Sent) {
  const { fromId, text: body, time, isFirst, signature, hasResume } = message;
  return {
    user_id: fromId,
    date: timeOf(call, time),
    body,
    ...(isFirst && {
      ...(adId && { userLabel: { label: call.say(texts.fromAd), color: '#0078F9', bgcolor: '#DFEDFF' } }),
      ...(signature && { info: [`${call.say(texts.signature)}: ${signature}`] }),
      notice: { title: call.say(texts.safety), body: call.say(texts.safetyInfo) },
    }),
    ...(hasResume && { attachment: resumePart(call, fromId) }),
  };
}

/** Adds a message, marks it as unread for the other person, and sends a push message. */
function write(call: Call, conversation: Conversation, author: Account, message: Omit<Sent, 'fromId' | 'time'>) {
  // The time and author are set here, not by the callers. Checks for blocks must have been made
  // before, as nothing is refused from here on.
  conversation.messages.push({ ...message, fromId: author.id, time: now() });
  const other = otherOf(conversation, author.id);
  // Each person is listed once at most, so this marks a conversation as unread and does not count
  // its messages.
  if (!conversation.unreadBy.includes(other)) conversation.unreadBy.push(other);
  call.push(other, { sid: conversation.sid, name: call.say(author.name) });
}

/** The recipient of a first message, and the ad that it is about. Deleted ads have no recipient. */
function getAddressee(call: Call): { seller?: Account; adId?: number; isJob?: boolean } {
  // The ad comes first, and the uid in the query counts only if no ad is found. A deleted ad, with
  // status 9, gives no recipient even if there is a uid.
  const ad = findAd(call, number(call, 'id'));
  if (!ad) return { seller: findPerson(call, call.query.uid) };
  if (ad.status === 9) return {};
  return { seller: call.state.accounts.get(ad.sellerId), adId: ad.id, isJob: ad.categoryId === JOBS };
}

/** The error if nobody can receive the message. */
const nobody = ({ query }: Call) => (query.uid ? texts.blocked : texts.noAd);

/** Why two people can't write to each other. */
function findBlock(account: Account, other?: Account) {
  // A missing account, a deleted one and one that has blocked the caller all give the same text.
  // It is checked before the caller's own block, whose text promises that unblocking will help.
  if (!other || other.isDeleted || other.blocked.includes(account.id)) return texts.blocked;
  return account.blocked.includes(other.id) ? texts.blockedByYou : undefined;
}

function begin({ state }: Call, between: Conversation['between'], adId?: number) {
  // One more than the highest id: with 1 and 4 in use the next is 5, and its sid "c5". The 0 makes
  // the first id 1 when there are no conversations.
  const id = Math.max(0, ...state.conversations.map((conversation) => conversation.id)) + 1;
  const conversation: Conversation = { id, sid: `c${id}`, adId, between, messages: [], unreadBy: [] };
  state.conversations.push(conversation);
  return conversation;
}

/**
 * Makes the handlers for blocking and unblocking. The conversation only serves to find the other
 * person: the block is on the account, so it holds in every conversation between the two.
 */
const setBlocked = (isBlocked: boolean) => (call: Call) => {
  const conversation = conversationsOf(call).find(({ id }) => id === number(call, 'id'));
  const account = me(call);
  if (!conversation || !account) return { ok: 0, message: call.say(texts.gone) };
  const other = otherOf(conversation, account.id);
  // The id is taken out before it is added, so blocking twice leaves one entry, and unblocking
  // somebody who is not blocked changes nothing.
  account.blocked = [...account.blocked.filter((id) => id !== other), ...(isBlocked ? [other] : [])];
  return { ok: 1 };
};

export const Message: Service = {
  getList(call) {
    const { userId, state, say } = call;
    if (userId === undefined) return { list: [], isLastPage: 1, unreadMessages: 0 };
    // Builds a row for each conversation, newest message first. Pages are cut after sorting, so
    // the order runs on from page to page.
    const rows = conversationsOf(call)
      .flatMap((conversation) => {
        const { id, sid, adId, messages, unreadBy } = conversation;
        const other = state.accounts.get(otherOf(conversation, userId));
        const latest = messages.at(-1);
        // An empty array drops the row when the other account is gone or there is no message to
        // preview.
        if (!other || !latest) return [];
        const { name, avatar, avatar_type, account_type, isVerified, business_verified } = userCard(call, other);
        const row = {
          ...{ id, sid, name, avatar, avatartype: avatar_type, account_type, isVerified, business_verified },
          title: say(findAd(call, adId ?? 0)?.title ?? ''),
          preview: latest.text,
          unread: unreadBy.includes(userId) ? 1 : 0,
          ...(latest.hasResume && { attachment: resumePart(call, latest.fromId) }),
        };
        // The time goes along for sorting only, as the row itself does not contain it.
        return [{ time: latest.time, row }];
      })
      .sort((a, b) => b.time - a.time)
      .map(({ row }) => row);
    return { ...page(call, rows), unreadMessages: countUnread(call) };
  },

  getInfo(call) {
    const { state, userId = 0 } = call;
    const conversation = conversationsOf(call).find(({ sid }) => sid === text(call, 'sid'));
    if (!conversation) return { message: call.say(texts.gone) };
    // Opening a conversation marks it as read for the caller. The other person's entry stays, as
    // the reply uses it to tell whether they have read the messages.
    conversation.unreadBy = conversation.unreadBy.filter((id) => id !== userId);
    const { id, between, adId = 0, unreadBy } = conversation;
    const ad = findAd(call, adId);
    // Makes pairs of id and card, which become an object by user id. A person without an account
    // is left out.
    const users = between.flatMap((party) => {
      const account = state.accounts.get(party);
      return account ? [[party, userCard(call, account)]] : [];
    });
    const other = otherOf(conversation, userId);
    // The ad's title, photo and state are added only if the ad can still be found. Any nonzero
    // status makes it count as deleted here.
    return {
      id,
      users: Object.fromEntries(users),
      list: messagesFor(conversation, userId).map((message) => describe(call, conversation, message)),
      ...(ad && {
        title: [call.say(ad.title), writePrice(call, ad)].filter(Boolean).join(', '),
        thumbnail: ad.photos[0] && photo(call, ad.photos[0]),
        item_id: ad.id,
        item_deleted: ad.status ? 1 : 0,
      }),
      is_read_by_other_user: !unreadBy.includes(other),
      blocked: state.accounts.get(userId)?.blocked.includes(other) ?? false,
    };
  },

  Reply(call) {
    const account = me(call);
    const conversation = conversationsOf(call).find(({ sid }) => sid === text(call, 'sid'));
    if (!conversation || !account) return { error_msg: call.say(texts.gone) };
    // Checked on every reply, as either person may have blocked the other since the conversation
    // began.
    const block = findBlock(account, call.state.accounts.get(otherOf(conversation, account.id)));
    if (block) return { error_msg: call.say(block) };
    // The app sends the text as a JSON string, so it arrives in quotes and with escapes that
    // parsing removes.
    write(call, conversation, account, { text: JSON.parse(String(call.body.body)) });
    return { ok: 1 };
  },

  /** Deletes the conversation for the caller; the other person keeps it. */
  delete(call) {
    const { userId = 0 } = call;
    const conversation = conversationsOf(call).find(({ id }) => id === number(call, 'id'));
    if (!conversation) return { ok: 0, message: call.say(texts.gone) };
    // Notes how many messages there are now, for example 5, under the caller's id. The messages
    // themselves stay, so the other person loses nothing, and a later deletion overwrites the
    // number.
    conversation.deleted = { ...conversation.deleted, [userId]: conversation.messages.length };
    return { ok: 1, unreadMessages: countUnread(call) };
  },

  blockUserByMessageId: setBlocked(true),
  unblockUserByMessageId: setBlocked(false),

  // Asks for a name only if the account has none. For vacancies it adds the switch for the resume,
  // and a hint to create one if the account has no resume yet.
  getSendForm(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const { seller, isJob } = getAddressee(call);
    if (!seller) return { message: call.say(nobody(call)) };
    return {
      0: {
        ...(!call.say(account.name) && {
          your_name: { name: 'your_name', type: 'text', label: call.say(texts.name) },
        }),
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
    // Being signed out is reported before a missing recipient, so the person is first asked to
    // sign in.
    if (!account || !seller) return { error_msg: call.say(account ? nobody(call) : signedOut) };
    if (seller === account) return { error_msg: call.say(texts.oneself) };
    const { your_name: name, your_message: message, attach_my_resume: attached } = call.body;
    // A message of spaces alone counts as empty, but a real one is stored as typed, with its
    // spaces.
    if (!String(message ?? '').trim())
      return { errors: { your_message: { label: call.say(texts.message), message: call.say(texts.empty) } } };
    const block = findBlock(account, seller);
    if (block) return { error_msg: call.say(block) };

    // Continues the conversation about this ad, also if the caller has deleted it. Without an ad, starts a new one.
    const begun = call.state.conversations.find(
      (conversation) => adId && conversation.adId === adId && conversation.between.includes(account.id),
    );
    const conversation = begun ?? begin(call, [account.id, seller.id], adId);
    // The switch alone is not enough: the ad must be a vacancy and the account must have a resume,
    // whatever the form sends.
    const hasResume = !!isJob && !!account.resume && attached === '1';
    const signature = String(name ?? '').trim();
    // Marked as first even when it continues a conversation, so that the label, the signature and
    // the safety notice appear again.
    write(call, conversation, account, { text: String(message), isFirst: true, signature, hasResume });
    return { message: `${call.say(texts.sent)}<br>${call.say(seller.name)}` };
  },
};
