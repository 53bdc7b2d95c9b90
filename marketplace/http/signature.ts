/*
 * Compares a request's credentials, time stamp and signature with values worked out from the app's
 * own settings, and names the first that doesn't match.
 */
import { md5 } from 'js-md5';
import config, { type Settings } from '../../app.config';
import type { Query } from '../common/call';

const settings = config.extra?.settings as Settings;

const credential = `Basic ${btoa(settings.apiCredential)}`;

/** The query as the app has signed it: browsers may encode more characters. */
const canonical = (query: string) =>
  query
    .split('&')
    .map(
      (piece) =>
        piece &&
        piece
          .split(/=(.*)/s, 2)
          .map((part) => encodeURIComponent(decodeURIComponent(part)))
          .join('='),
    )
    .join('&');

export function readQuery(query: string): Query {
  const fields: Query = {};
  for (const piece of query.split('&').filter(Boolean)) {
    // Splits at the first equals sign only: a=b=c gives a and b=c. A name alone gets an empty
    // value.
    const [name, value = ''] = piece.split(/=(.*)/s, 2).map(decodeURIComponent);
    // A repeated name collects its values in a list: a=1&a=2 gives 1 and 2.
    fields[name] = name in fields ? [fields[name], value].flat() : value;
  }
  return fields;
}

/** The error in a request's credentials or signature, if any. */
export function findForgery(authorization: string | undefined, signature: string, query: string) {
  const { _t, _h } = readQuery(query);
  if (authorization !== credential) return 'credential';
  if (_h !== md5(`${_t}${settings.timeStampSuffix}`)) return 'time stamp';
  // Both sides must encode alike: %27 in the query becomes a plain apostrophe again before it is
  // hashed.
  if (signature !== md5(settings.signaturePrefix + canonical(query) + settings.signatureSuffix)) return 'signature';
  return undefined;
}
