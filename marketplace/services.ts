import type { Service } from './call';
import { leastReplies } from './leastReplies';
import { App } from './services/App';
import { Business } from './services/Business';
import { Location } from './services/Location';
import { Message } from './services/Message';
import { User } from './services/User';

const built: Record<string, Service> = { App, Business, Location, Message, User };

/** Every method that the app can call, by service. */
export const services: Record<string, Service> = Object.fromEntries(
  Object.keys({ ...leastReplies, ...built }).map((name) => [name, { ...leastReplies[name], ...built[name] }]),
);
