import type { EndpointBuilder, QueryDefinition } from '@reduxjs/toolkit/query/react';
import { formParts } from '@/platform/formParts';
import type { ApiTag } from './api';
import type { Shape } from './makeSound';
import { type OtherAnswer, readReply } from './readReply';
import { type BaseQuery, type Fields, fetcher, fetcherPost } from './request';

type Build = EndpointBuilder<BaseQuery, ApiTag, 'api'>;

type Read<Reply, Argument> = Pick<
  QueryDefinition<Argument, BaseQuery, ApiTag, Reply, 'api'>,
  'providesTags' | 'keepUnusedDataFor' | 'onQueryStarted' | 'serializeQueryArgs' | 'merge' | 'forceRefetch'
> & {
  shape?: Shape<Reply>;
  accepts?: readonly OtherAnswer[];
};
/** A reply that holds lists or records needs its shape. */
type ReadOptions<Reply, Argument> =
  object extends Shape<Reply>
    ? [options?: Read<Reply, Argument>]
    : [options: Read<Reply, Argument> & { shape: Shape<Reply> }];

type Change = {
  invalidatesTags?: readonly ApiTag[];
  /** It buys or publishes: it may take its time, and a second press with the same content joins the first. */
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

/** A GET that changes something on the server: sent when it is asked for, never by the cache. */
const change =
  (build: Build, send: typeof fetcher) =>
  <Reply, Argument extends Fields = void>(service: string, method: string, { buys, ...options }: Change = {}) =>
    build.mutation<Reply, Argument>({
      ...options,
      queryFn: async (argument, api) =>
        (await send(service, method, argument, api, { patient: buys })) as { data: Reply },
    });

/** The forms that an endpoint can have; each makes one row of the catalogue from its service and method. */
export const rows = (build: Build) => ({
  /** A read, held in the cache. What isn't the record or list that it awaits counts as a failed request. */
  read: <Reply, Argument extends Fields = void>(
    service: string,
    method: string,
    ...[options = {}]: ReadOptions<Reply, Argument>
  ) => {
    const { shape, accepts, ...held }: Read<Reply, Argument> = options;
    return build.query<Reply, Argument>({
      ...held,
      providesTags: [...((held.providesTags as ApiTag[] | undefined) ?? []), 'Reply'],
      queryFn: async (argument, api) => {
        const { data, error } = await fetcher(service, method, argument, api);
        return (error ? { error } : readReply(data, { shape, accepts })) as { data: Reply };
      },
    });
  },

  /** A change that a second press joins while it is under way. */
  act: change(build, fetchOnce),

  /** A change that every call sends, such as saving and removing in turn. */
  toggle: change(build, fetcher),

  /** A POST; `params` go into the query, `body` is a record or a form. With a `shape`, its reply is read as a reader's. */
  post: <Reply, Params = void>(
    service: string,
    method: string,
    { buys, shape, accepts, ...options }: Change & Pick<Read<Reply, Params>, 'shape' | 'accepts'> = {},
  ) =>
    build.mutation<Reply, Post<Params>>({
      ...options,
      queryFn: async (argument, api) => {
        const { params, body } = (argument ?? {}) as { params?: Fields; body?: object };
        const send = () => fetcherPost(service, method, params, body, api, { patient: buys });
        const content = body instanceof FormData ? formParts(body) : body;
        const answer = await (buys ? join([service, method, params, content], send) : send());
        return (shape && !answer.error ? readReply(answer.data, { shape, accepts }) : answer) as { data: Reply };
      },
    }),
});
