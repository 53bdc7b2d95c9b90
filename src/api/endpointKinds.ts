import type { EndpointBuilder, QueryDefinition } from '@reduxjs/toolkit/query/react';
import { formParts } from '@/platform/formParts';
import type { ApiTag } from './api';
import type { Shape } from './fitToShape';
import { changeEnded, countChanges, isOutdated } from './outdated';
import { type OtherAnswer, readReply } from './readReply';
import { type BaseQuery, type ClientState, type Fields, fetcher, fetcherPost, getUserLanguage } from './request';

type Build = EndpointBuilder<BaseQuery, ApiTag, 'api'>;

type Read<Reply, Argument> = Pick<
  QueryDefinition<Argument, BaseQuery, ApiTag, Reply, 'api'>,
  'keepUnusedDataFor' | 'onQueryStarted' | 'serializeQueryArgs' | 'merge' | 'forceRefetch'
> & {
  providesTags?: readonly ApiTag[];
  /** For the few reads that change something on the server; see `Change`. */
  touches?: readonly ApiTag[];
  shape?: Shape<Reply>;
  accepts?: readonly OtherAnswer[];
};
/** The option `shape` is required if the reply holds lists or records. */
type ReadOptions<Reply, Argument> =
  object extends Shape<Reply>
    ? [options?: Read<Reply, Argument>]
    : [options: Read<Reply, Argument> & { shape: Shape<Reply> }];

/**
 * Also reloads the homepage, but only if the change succeeded: without a connection the reload would fail, too, and an
 * error would replace the homepage.
 */
export const alsoOnHomepage =
  (...tags: ApiTag[]) =>
  (_reply: unknown, error: unknown): ApiTag[] =>
    error ? tags : [...tags, 'Homepage'];

type Change = {
  /** The reads to load again after the change. */
  invalidatesTags?: readonly ApiTag[] | ReturnType<typeof alsoOnHomepage>;
  /** The reads to send again if they were under way when the change ended; by default, all. */
  touches?: readonly ApiTag[];
  /** It buys, publishes or sends: it may take long, and a second press with the same content joins the first. */
  buys?: boolean;
};
type Post<Params> = void extends Params
  ? { params?: undefined; body?: object } | void
  : { params?: Params; body?: object };

type Sending = ReturnType<typeof fetcher>;

/** Changes under way, so that a double tap doesn't buy twice. */
const underWay = new Map<string, Sending>();

function join(content: unknown[], send: () => Sending) {
  const name = JSON.stringify(content);
  const sent = underWay.get(name) ?? send().finally(() => underWay.delete(name));
  underWay.set(name, sent);
  return sent;
}

const fetchOnce: typeof fetcher = (service, method, fields, ...rest) =>
  join([service, method, fields], () => fetcher(service, method, fields, ...rest));

async function changing(sending: Sending, touched: readonly ApiTag[] = ['Reply']) {
  const answer = await sending;
  changeEnded(touched);
  return answer;
}

/** A GET that changes something on the server: a mutation, so that the cache never sends it by itself. */
const change =
  (build: Build, send: typeof fetcher) =>
  <Reply, Argument extends Fields = void>(
    service: string,
    method: string,
    { buys, touches, ...options }: Change = {},
  ) =>
    build.mutation<Reply, Argument>({
      ...options,
      queryFn: async (argument, api) =>
        (await changing(send(service, method, argument, api, { patient: buys }), touches)) as { data: Reply },
    });

/** The kinds of endpoints. Each function defines one from the server's names for its service and method. */
export const rows = (build: Build) => ({
  /**
   * A cached read. A reply that isn't the expected record or list counts as a failed request. If a change that touches
   * the read ended while it was under way, or the language was switched, it is sent again before anybody gets the
   * reply.
   */
  read: <Reply, Argument extends Fields = void>(
    service: string,
    method: string,
    ...[options = {}]: ReadOptions<Reply, Argument>
  ) => {
    const { shape, accepts, touches, providesTags = [], ...held }: Read<Reply, Argument> = options;
    const tags: ApiTag[] = [...providesTags, 'Reply'];
    return build.query<Reply, Argument>({
      ...held,
      providesTags: tags,
      queryFn: async (argument, api) => {
        const getLanguage = () => getUserLanguage(api.getState() as ClientState);
        const ask = async (): Sending => {
          const since = countChanges();
          const language = getLanguage();
          const answer = await fetcher(service, method, argument, api);
          // Choosing a language already reloads what is tagged 'AppInit'. A second request would delay the first start.
          const isInOldLanguage = getLanguage() !== language && !tags.includes('AppInit');
          return !answer.error && (isInOldLanguage || isOutdated(tags, since)) ? ask() : answer;
        };
        const { data, error } = await ask();
        if (touches) changeEnded(touches);
        return (error ? { error } : readReply(data, { shape, accepts })) as { data: Reply };
      },
    });
  },

  /** A change that a second press joins while it is under way. */
  act: change(build, fetchOnce),

  /** A change that every call sends, such as saving and removing in turn. */
  toggle: change(build, fetcher),

  /** A POST; `params` go into the query, `body` is a record or a form. A `shape` has its reply checked as in `read`. */
  post: <Reply, Params = void>(
    service: string,
    method: string,
    { buys, touches, shape, accepts, ...options }: Change & Pick<Read<Reply, Params>, 'shape' | 'accepts'> = {},
  ) =>
    build.mutation<Reply, Post<Params>>({
      ...options,
      queryFn: async (argument, api) => {
        const { params, body } = (argument ?? {}) as { params?: Fields; body?: object };
        const send = () => fetcherPost(service, method, params, body, api, { patient: buys });
        const content = body instanceof FormData ? formParts(body) : body;
        const answer = await changing(buys ? join([service, method, params, content], send) : send(), touches);
        return (shape && !answer.error ? readReply(answer.data, { shape, accepts }) : answer) as { data: Reply };
      },
    }),
});
