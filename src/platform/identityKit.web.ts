/*
 * Asks `browserKits` anew at each call, so the answer follows what the kits hold then.
 */
import { browserKits } from './browserKits';
import type { ProveIdentity } from './identityKit';

export const getIdentityKit = (): ProveIdentity | undefined => browserKits().proveIdentity;
