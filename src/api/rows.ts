import type { BaseQueryApi, EndpointBuilder } from '@reduxjs/toolkit/query/react';
import type { ApiTag } from './api';
import { type BaseQuery, type Fields, fetcher, fetcherPost } from './request';

type Build = EndpointBuilder<BaseQuery, ApiTag, 'api'>;
type Invalidates = { invalidatesTags?: readonly ApiTag[]; patient?: boolean };
type Post<Params> = void extends Params
  ? { params?: undefined; body?: object } | void
  : { params?: Params; body?: object };

/** Actions on the way, so that a double tap doesn't buy twice. */
const underWay = new Map<string, ReturnType<typeof fetcher>>();

function sendOnce(service: string, method: string, fields: Fields, api: BaseQueryApi, patient?: boolean) {
  const name = JSON.stringify([service, method, fields]);
  const sent =
    underWay.get(name) ?? fetcher(service, method, fields, api, { patient }).finally(() => underWay.delete(name));
  underWay.set(name, sent);
  return sent;
}

/** The forms that an endpoint can have; each makes one row of the catalogue from its service and method. */
export const rows = (build: Build) => ({
  /** A read, held in the cache. */
  read: <Reply, Argument extends Fields = void>(
    service: string,
    method: string,
    options?: Omit<Parameters<typeof build.query<Reply, Argument>>[0], 'query' | 'queryFn' | 'type'>,
  ) =>
    build.query<Reply, Argument>({
      ...(options as object),
      queryFn: async (argument, api) => (await fetcher(service, method, argument, api)) as { data: Reply },
    }),

  /** A GET that changes something on the server: sent when it is asked for, never by the cache. */
  act: <Reply, Argument extends Fields = void>(
    service: string,
    method: string,
    { patient, ...options }: Invalidates = {},
  ) =>
    build.mutation<Reply, Argument>({
      ...options,
      queryFn: async (argument, api) => (await sendOnce(service, method, argument, api, patient)) as { data: Reply },
    }),

  /** A POST; `params` go into the query, `body` is a record or a form. */
  post: <Reply, Params = void>(service: string, method: string, { patient, ...options }: Invalidates = {}) =>
    build.mutation<Reply, Post<Params>>({
      ...options,
      queryFn: async (argument, api) => {
        const { params, body } = (argument ?? {}) as { params?: Fields; body?: object };
        return (await fetcherPost(service, method, params, body, api, { patient })) as { data: Reply };
      },
    }),
});
