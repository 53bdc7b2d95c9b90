/*
 * Declares the routes for messages and notifications: their params as types, and the lists that
 * tie each name to a screen loaded on demand. The param types are used twice, merged into the
 * app-wide RouteParams and as the type argument of each list, so a route added here needs both its
 * type and its list entry.
 */
import type { Conversation } from '@/api/endpoints/ConversationPage';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

type FirstMessageParams = {
  /** The seller, when the message isn't about an ad. */
  userId?: Id;
  /**
   * Separate from item.id below, which is the one that goes into the screen's key.
   */
  id?: Id;
  item: { id?: Id; user?: UserCardData };
};

type MessageListRoutes = { MessagesListScreen: undefined };

type MessageRoutes = {
  /**
   * The sid is there in both forms, so a conversation can be opened without its full data.
   */
  MessageViewScreen: { message: Conversation | { sid: Id; id?: Id } } & Titled;
  SendMessageScreen: { params: FirstMessageParams };
};

type NotificationRoutes = { UserNotificationsScreen: undefined };

/**
 * Interface merging adds these names to those that other modules declare, which is what makes them
 * valid route names with typed params.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends MessageListRoutes, MessageRoutes, NotificationRoutes {}
}

export const messageListRoutes: RouteList<MessageListRoutes> = {
  MessagesListScreen: { component: lazyScreen(() => import('./list/MessagesListScreen')), title: 'messages' },
};

/** They cover the tabs. When the session ends, conversations close; a first message waits for the next sign-in. */
export const messageRoutes: RouteList<MessageRoutes> = {
  MessageViewScreen: {
    component: lazyScreen(() => import('./conversation/MessageViewScreen')),
    // Each conversation has its own key: sid 7 gives "MessageViewScreen7".
    key: ({ message }) => `MessageViewScreen${message.sid}`,
    signedIn: true,
  },
  SendMessageScreen: {
    component: lazyScreen(() => import('./firstMessage/SendMessageScreen')),
    // Tells first messages apart by seller and ad. Without a userId, ad 5 gives
    // "SendMessageScreenundefined_5"; the word "undefined" is harmless in a key.
    key: ({ params: { userId, item } }) => `SendMessageScreen${userId}_${item.id}`,
    opening: 'bottom',
  },
};

export const notificationRoutes: RouteList<NotificationRoutes> = {
  UserNotificationsScreen: {
    component: lazyScreen(() => import('./notifications/UserNotificationsScreen')),
    title: 'notifications',
  },
};
