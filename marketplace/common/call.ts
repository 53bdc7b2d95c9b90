import type { State } from './state';

/** A text in the order of the server's language numbers: English, Russian, Armenian. */
export type Texts = readonly [en: string, ru: string, am: string];

/** A text written by people: the same in every language. */
export const same = (written: string): Texts => [written, written, written];

/** Between a name and its value; Armenian has its own colon. */
export const colon: Texts = [': ', ': ', '՝ '];

/** A part of a multipart body: a text, or a file with its type. */
export type Part = { name: string; value?: string; type?: string; bytes?: Buffer; fileName?: string };

export type Query = Record<string, string | string[]>;

/** Builds a text in all languages: `write` is called once for each. */
export const eachLanguage = (write: (say: Call['say']) => string): Texts => {
  const text = (language: number) => write((texts) => (typeof texts === 'string' ? texts : texts[language]));
  return [text(0), text(1), text(2)];
};

/** One request as a method sees it. */
export type Call = {
  query: Query;
  /** A JSON record, or a form's text fields by name. */
  body: Record<string, unknown>;
  parts: Part[];
  /** Returns a text in the request's language. */
  say: (texts: Texts | string) => string;
  /** Where the app reached this server, without a slash at the end. */
  origin: string;
  state: State;
  /** The id of the account that is signed in. */
  userId?: number;
  token?: string;
  /** Sends a push message to the devices of an account. */
  push: (accountId: number, data: Record<string, string>) => void;
};

/** The methods of one service by name; each returns its reply. */
export type Service = Record<string, (call: Call) => unknown>;

export const text = (call: Call, name: string) => String(call.query[name] ?? '');
export const number = (call: Call, name: string) => Number(call.query[name] ?? NaN);

/** A page of 20 rows; pages past the end are empty. */
export function page<Row>(call: Call, rows: Row[], size = 20) {
  const pg = number(call, 'pg') || 1;
  return {
    list: rows.slice((pg - 1) * size, pg * size),
    count: rows.length,
    isLastPage: rows.length <= pg * size ? 1 : 0,
  };
}
