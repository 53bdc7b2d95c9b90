type Fields = Record<string, unknown>;
type ServerPage = Record<string, unknown>;

const rowsOf = (page: ServerPage | undefined, listKey: string) => (page?.[listKey] ?? []) as Fields[];

/** One cache entry for each value of the field, or a single one. */
const createSerializeQueryArgsByKey =
  (key?: string, fallback = 'all') =>
  ({ endpointName, queryArgs }: { endpointName: string; queryArgs: unknown }) => {
    const value = key ? (queryArgs as Fields | undefined)?.[key] : undefined;
    return `${endpointName}-${value === undefined ? fallback : value}`;
  };

/** Page 1 replaces what is held; later pages add the rows that it lacks. */
const createPaginatedListMerge =
  (idKey = 'id', listKey = 'list', pageKey = 'pg') =>
  <Page>(held: Page, reply: Page | null | undefined, { arg }: { arg: unknown }): Page => {
    if (!reply) return held;
    const rows = rowsOf(reply, listKey);
    if ((arg as Fields | undefined)?.[pageKey] === 1) return reply;
    const heldRows = rowsOf(held as ServerPage, listKey);
    const ids = new Set(heldRows.map((row) => row[idKey]));
    return { ...reply, [listKey]: [...heldRows, ...rows.filter((row) => !ids.has(row[idKey]))] };
  };

/** Moving to another page asks the server, though the entry stays the same. */
export const createPageBasedForceRefetch =
  (pageKey = 'pg') =>
  ({ currentArg, previousArg }: { currentArg: unknown; previousArg: unknown }) =>
    (currentArg as Fields | undefined)?.[pageKey] !== (previousArg as Fields | undefined)?.[pageKey];

type Options = { serializeKey?: string; serializeDefault?: string; idKey?: string; pageKey?: string; listKey?: string };

export const createPaginatedListQueryConfig = ({
  serializeKey,
  serializeDefault,
  idKey,
  pageKey,
  listKey,
}: Options = {}) => ({
  serializeQueryArgs: createSerializeQueryArgsByKey(serializeKey, serializeDefault),
  merge: createPaginatedListMerge(idKey, listKey, pageKey),
  forceRefetch: createPageBasedForceRefetch(pageKey),
});
