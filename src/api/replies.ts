/** Ids are numbers; some reach the app as text, by way of a link or an address. */
export type Id = number | string;

/** Fields that any reply may have besides its own: the server reports failures inside the reply. */
export type ServerReply = {
  error_msg?: unknown;
  errors?: unknown;
  message?: unknown;
  ok?: number;
  success?: number;
  [field: string]: unknown;
};

/** How a request has ended. */
export type Outcome<Reply> = { data?: Reply; error?: unknown };

/** A page of a list; `pg` in the request is its number, from 1. */
export type PageEnvelope<Row> = { list?: Row[]; isLastPage?: boolean | number; count?: number; message?: string };
