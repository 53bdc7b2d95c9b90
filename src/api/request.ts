import { fetchBaseQuery, type BaseQueryApi, type FetchArgs } from '@reduxjs/toolkit/query/react';
import { md5 } from 'js-md5';
import { Platform } from 'react-native';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { formatEndpointName } from '@/common/networkErrors';
import { withoutQuery } from '@/common/withoutQuery';
import i18n from '@/i18n/i18n';
import { type Language, languages } from '@/i18n/languages';
import { appVersion, getDeviceName, getUserAgent } from '@/platform/deviceInfo';
import { settings } from '@/settings';
import { userLogout, type UserState } from '@/store/userSlice';

// In ms: the limit for most replies, how often it is checked, and the limit for uploads and purchases.
const REPLY_LIMIT = 10_000;
const TICK = 1000;
const EXCHANGE_LIMIT = 60_000;

export type Fields = object | string | number | boolean | null | void;
export type ClientState = { user: UserState };
type Result = { data: unknown; error?: undefined } | { data?: undefined; error: Error };

/** Describes the client to the server; device and user agent are added once they are known. */
let clientString = 'Mobile';
const append = (look: Promise<string>) => look.then((piece) => (clientString += `::${piece}`)).catch(() => {});
append(getDeviceName().then((device) => `${appVersion}::${device}`));
append(getUserAgent());

const byCodeUnit = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/** The query string, exactly as it is signed and sent: sorted by name. An empty list leaves a gap: "a=1&&b=2". */
export function stringify(fields: Record<string, unknown>) {
  // A string that was cut off may end in half an emoji, which can't be encoded.
  const encode = (text: string) => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, ''));
  const pair = (name: string, value: unknown) => `${encode(name)}=${encode(String(value))}`;
  return Object.keys(fields)
    .sort(byCodeUnit)
    .map((name) => {
      const value = fields[name];
      if (!Array.isArray(value)) return pair(name, value);
      return value
        .map(String)
        .sort(byCodeUnit)
        .map((element) => pair(name, element))
        .join('&');
    })
    .join('&');
}

export const sign = (query: string) => md5(settings.signaturePrefix + query + settings.signatureSuffix);

/** The server's number of the language that it answers in. */
export function getUserLanguage(state?: ClientState) {
  const wanted = getLanguageIndex(state?.user.language ?? (i18n.language as Language));
  return languages.find(({ code }) => code === wanted)?.serverNumber ?? 2;
}

/**
 * The signed path of a request. `fields` may be a plain string, as in `getBusinessInfo`: "en" is then sent character by
 * character, as `0=e&1=n`.
 */
export function getUrl(service: string, method: string, fields: Fields, token?: string | null, state?: ClientState) {
  const time = Date.now();
  const query = stringify({
    ...Object.fromEntries(Object.entries(fields ?? {})),
    _t: time,
    _v: appVersion,
    _h: md5(`${time}${settings.timeStampSuffix}`),
    _u: clientString,
    _webp: Platform.OS === 'android' ? 1 : 0,
    lc: getUserLanguage(state),
    ...(token ? { userToken: token } : {}),
  });
  return `${service}/${method}/${sign(query)}?${query}`;
}

const headers = { Authorization: `Basic ${btoa(settings.apiCredential)}` };

const send = fetchBaseQuery({ baseUrl: settings.apiUrl });
export type BaseQuery = typeof send;

/**
 * A timeout that counts only while the app runs. Phones stop timers in the background, and on return fire them before
 * they hand over replies that have arrived: so a tick that comes late isn't counted.
 */
function afterSilence(limit: number, call: () => void) {
  let rest = limit;
  let last = Date.now();
  const ticks = setInterval(() => {
    const now = Date.now();
    if (now - last < 2 * TICK) rest -= TICK;
    last = now;
    if (rest <= 0) call();
  }, TICK);
  return () => clearInterval(ticks);
}

export const baseQuery: BaseQuery = async (request, api, options) => {
  const { timeout = REPLY_LIMIT, ...sent }: FetchArgs = typeof request === 'string' ? { url: request } : request;
  const controller = new AbortController();
  for (const signal of [api.signal, sent.signal]) {
    const abort = () => controller.abort(signal?.reason);
    if (signal?.aborted) abort();
    signal?.addEventListener('abort', abort);
  }
  // React Native's fetch doesn't say why it was aborted: without this, a timeout would look like a lost connection.
  let isLate = false;
  const stop = afterSilence(timeout, () => {
    isLate = true;
    controller.abort();
  });
  try {
    const result = await send({ ...sent, signal: controller.signal }, api, options);
    return isLate && result.error
      ? { ...result, error: { status: 'TIMEOUT_ERROR', error: `No reply in ${timeout} ms` } }
      : result;
  } finally {
    stop();
  }
};

/** The password sign-in: signed, but without the session's token. A `logout` in its reply ends no session. */
export const loginRequest = (fields: Record<string, unknown>): FetchArgs => ({
  url: getUrl('User', 'login', fields),
  method: 'POST',
  headers,
});

function normalizeError(error: unknown): Error {
  if (error instanceof Error) return error;
  const { message } = (error ?? {}) as { message?: string };
  if (message) return new Error(message);
  try {
    return new Error(JSON.stringify(error) ?? 'Unknown error');
  } catch {
    return new Error('Unknown error');
  }
}

/** Whether the reply says that the session has ended. The caller gets such a reply all the same. */
export const endsSession = (reply: unknown) => Number((Object(reply) as { logout?: unknown }).logout) === 1;

const createNullResponseError = () =>
  Object.assign(new Error('API returned null or undefined response'), { name: 'NullResponseError', data: null });

const abortCounts: Record<string, { count: number; last: number }> = {};

type Exchange = { service: string; method: string; url: string; start: number; timedOut: boolean };

function trackAbortError(raised: unknown, { service, method, url, start, timedOut }: Exchange) {
  const error = normalizeError(raised);
  const endpoint = formatEndpointName(service, method);
  const count = (abortCounts[endpoint]?.count ?? 0) + 1;
  abortCounts[endpoint] = { count, last: Date.now() };
  const requestDuration = Date.now() - start;
  const debugInfo = {
    requestId: `${service}/${method}-${start}`,
    endpoint,
    path: service,
    method,
    duration: `${requestDuration}ms`,
    timeout: EXCHANGE_LIMIT,
    timeoutTriggered: timedOut,
    errorName: error.name,
    errorMessage: error.message,
    url: withoutQuery(url),
    timestamp: new Date().toISOString(),
    platform: Platform.OS,
    failureCount: count,
  };
  return Object.assign(error, { debugInfo, isTimeout: true, requestDuration });
}

const isAbort = ({ name, message }: Error) =>
  name === 'AbortError' || message === 'request-timeout' || message.includes('Aborted');

type Options = {
  body?: unknown;
  /** For uploads and purchases, which may take long: only `EXCHANGE_LIMIT` applies. */
  patient?: boolean;
};

async function exchange(
  service: string,
  method: string,
  fields: Fields,
  api: BaseQueryApi,
  { patient, ...post }: Options,
): Promise<Result> {
  const state = api.getState() as ClientState;
  const { userToken } = state.user;
  const url = getUrl(service, method, fields, userToken, state);
  const isPost = 'body' in post;
  const run: Exchange = { service, method, url, start: Date.now(), timedOut: false };

  const controller = new AbortController();
  const guard = setTimeout(() => {
    run.timedOut = true;
    controller.abort(new Error('request-timeout'));
  }, EXCHANGE_LIMIT);

  try {
    const request: FetchArgs = {
      url,
      headers,
      signal: controller.signal,
      ...(patient && { timeout: EXCHANGE_LIMIT * 2 }),
    };
    const { data, error } = await baseQuery(isPost ? { ...request, method: 'POST', ...post } : request, api, {});
    if (run.timedOut) throw new Error('request-timeout');
    if (error) return { error: normalizeError(error) };
    if (isPost && !data) return { error: createNullResponseError() };

    // A late reply to an earlier session says nothing about the one that has begun since.
    const isSameSession = (api.getState() as ClientState).user.userToken === userToken;
    if (endsSession(data) && isSameSession) api.dispatch(userLogout());
    return { data: data ?? null };
  } catch (raised) {
    const error = normalizeError(raised);
    return { error: run.timedOut || isAbort(error) ? trackAbortError(error, run) : error };
  } finally {
    clearTimeout(guard);
  }
}

/** A signed GET. */
export const fetcher = (service: string, method: string, fields: Fields, api: BaseQueryApi, options: Options = {}) =>
  exchange(service, method, fields, api, options);

/** A signed POST of a record, as JSON, or of a form. */
export const fetcherPost = (
  service: string,
  method: string,
  fields: Fields,
  body: object = {},
  api: BaseQueryApi,
  options: Options = {},
) => exchange(service, method, fields, api, { ...options, patient: options.patient || body instanceof FormData, body });
