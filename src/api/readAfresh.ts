import { api } from './api';

export type Thunk<Result> = (...store: Parameters<ReturnType<typeof api.util.getRunningQueriesThunk>>) => Result;

/** A read of the catalogue. */
type ReadEndpoint<Argument, Result> = {
  name: string;
  initiate: (argument: Argument, options: { forceRefetch: true; subscribe: false }) => Thunk<PromiseLike<Result>>;
};

/**
 * Asks the server, whatever the cache holds, for a reply that knows of all that has happened by now, also elsewhere: the
 * same read may have been under way before, so it ends first. Those who wait for it together share the next one.
 */
export const readAfresh =
  <Argument, Result>(endpoint: ReadEndpoint<Argument, Result>, argument: Argument): Thunk<Promise<Result>> =>
  async (dispatch) => {
    const underWay = dispatch(
      api.util.getRunningQueryThunk(endpoint.name as never, argument as never) as Thunk<unknown>,
    );
    if (underWay) await underWay;
    return await dispatch(endpoint.initiate(argument, { forceRefetch: true, subscribe: false }));
  };
