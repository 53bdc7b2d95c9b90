import type { Part, Query } from '../common/call';

/** What a test wants the next calls of a method to meet, instead of its real reply or before it. */
export type Plan = {
  /** "User/me"; the name alone of a service means all of its methods. */
  method: string;
  /** How many calls; all when absent. */
  times?: number;
  answer?: unknown;
  /** Fields laid over the real reply, `{ logout: 1 }` for example. */
  merge?: Record<string, unknown>;
  status?: number;
  /** Milliseconds that the answer is held back once it is worked out: a late answer is an old one. */
  delay?: number;
  /** The answer is held back until this is settled; only where the marketplace runs in the test's own process. */
  until?: Promise<unknown>;
  /** Closes the connection before anything is done. */
  drop?: boolean;
  /** Does the work, then closes the connection without an answer. */
  lose?: boolean;
  /** A body that is sent as it stands: empty, or no JSON. */
  text?: string;
};

type LoggedRequest = {
  method: string;
  verb: string;
  /** The query as it came. */
  url: string;
  query: Query;
  body: Record<string, unknown>;
  parts: Part[];
};

export class Steering {
  private plans: Plan[] = [];
  /** All requests in the order in which they came. */
  requests: LoggedRequest[] = [];

  plan(plan: Plan) {
    this.plans.push({ ...plan });
  }

  /** The newest plan for a method, used up once. */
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
