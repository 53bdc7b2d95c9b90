import type { Part, Query } from '../common/call';

/** What a test plans for the next calls of a method: another reply, a delay, a failure. */
export type Plan = {
  /** "User/me", or a service's name for all its methods. */
  method: string;
  /** For how many calls; without this, for all. */
  times?: number;
  answer?: unknown;
  /** Fields that are added to the real reply or replace its own, such as `{ logout: 1 }`. */
  merge?: Record<string, unknown>;
  status?: number;
  /** In ms: delays the reply. It is worked out before the delay, so it may be outdated when it arrives. */
  delay?: number;
  /** Delays the reply until this resolves; only for tests in the same process as the marketplace. */
  until?: Promise<unknown>;
  /** Closes the connection before anything is done. */
  drop?: boolean;
  /** Does the work, then closes the connection without a reply. */
  lose?: boolean;
  /** Sends this text as the body, for example an empty one or invalid JSON. */
  text?: string;
};

type LoggedRequest = {
  method: string;
  verb: string;
  /** The query as it was received. */
  url: string;
  query: Query;
  body: Record<string, unknown>;
  parts: Part[];
};

export class Steering {
  private plans: Plan[] = [];
  /** All requests in the order of their arrival. */
  requests: LoggedRequest[] = [];

  plan(plan: Plan) {
    this.plans.push({ ...plan });
  }

  /** The newest plan for a method; counts it as used. */
  take(method: string) {
    const isMeant = (plan: Plan) => plan.method === method || plan.method === method.split('/')[0];
    const plan = this.plans.findLast((candidate) => isMeant(candidate) && candidate.times !== 0);
    if (plan?.times) plan.times -= 1;
    return plan;
  }

  reset() {
    this.plans = [];
    this.requests = [];
  }
}
