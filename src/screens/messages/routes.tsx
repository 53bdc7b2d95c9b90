import { lazy } from 'react';
import { TitledPage } from '@/frames/TitledPage';
import type { RouteList } from '@/routing/routeList';
import type { Id, Titled } from '@/routing/routeParams';

type MessageListRoutes = { MessagesListScreen: undefined };

type MessageRoutes = {
  MessageViewScreen: { message: { sid: Id } } & Titled;
  SendMessageScreen: { params: { id?: Id; userId?: Id; item: object } };
};

type NotificationRoutes = { UserNotificationsScreen: undefined };

declare module '@/routing/routeParams' {
  interface RouteParams extends MessageListRoutes, MessageRoutes, NotificationRoutes {}
}

export const messageListRoutes: RouteList<MessageListRoutes> = {
  MessagesListScreen: { component: TitledPage, title: 'messages' },
};

/** Conversations cover the tabs. */
export const messageRoutes: RouteList<MessageRoutes> = {
  MessageViewScreen: { component: TitledPage, key: ({ message }) => `MessageViewScreen${message.sid}` },
  SendMessageScreen: { component: TitledPage, opening: 'bottom' },
};

export const notificationRoutes: RouteList<NotificationRoutes> = {
  UserNotificationsScreen: {
    component: lazy(() => import('./notifications/UserNotificationsScreen')),
    title: 'notifications',
  },
};
