/** Ids are numbers; some reach the app as text, by way of a link or an address. */
export type Id = number | string;

/** What any reply may carry beside its own fields: the server tells of failures inside the reply. */
export type ServerReply = {
  error_msg?: unknown;
  errors?: unknown;
  message?: unknown;
  ok?: number;
  success?: number;
  [field: string]: unknown;
};

/** A page of a list, asked for by `pg` from 1. */
export type PageEnvelope<Row> = { list?: Row[]; isLastPage?: boolean | number; count?: number; message?: string };
