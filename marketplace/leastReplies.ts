/*
 * Gives minimal replies to a few methods, grouped by service: a bare success for actions, an empty
 * record for data.
 */
import type { Service } from './call';

const done = () => ({ ok: 1, success: 1 });
const empty = () => ({});

/**
 * Enters the same function under each name. It builds a new object for each call, so a change to
 * one reply doesn't reach the next.
 */
const answers = (reply: Service[string], ...methods: string[]): Service =>
  Object.fromEntries(methods.map((method) => [method, reply]));

/** The least that is valid, for methods whose screens don't exist yet. */
export const leastReplies: Record<string, Service> = {
  Analytics: {
    ...answers(done, 'pushNotificationClicked'),
  },
  Item: {
    ...answers(empty, 'getNeighbors'),
  },
  User: {
    ...answers(done, 'deleteResumeItem'),
    ...answers(empty, 'getBusinessChartData', 'getBusinessInfo', 'getBusinessInfoStats'),
    ...answers(empty, 'getBusinessSettingsMenu', 'getEmployerInfo', 'getResume'),
  },
  Notification: {
    ...answers(done, 'createToken', 'deleteToken'),
  },
};
