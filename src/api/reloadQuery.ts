import { api } from './api';

export type Thunk<Result> = (...store: Parameters<ReturnType<typeof api.util.getRunningQueriesThunk>>) => Result;

/** An endpoint made by `read` in `endpointKinds.ts`. */
type ReadEndpoint<Argument, Result> = {
  name: string;
  initiate: (argument: Argument, options: { forceRefetch: true; subscribe: false }) => Thunk<PromiseLike<Result>>;
};

/**
 * Loads from the server, whatever the cache holds. If the same request is under way, it may miss the latest changes:
 * this waits for its end, and then sends one new request for all callers that waited.
 */
export const reloadQuery =
  <Argument, Result>(endpoint: ReadEndpoint<Argument, Result>, argument: Argument): Thunk<Promise<Result>> =>
  async (dispatch) => {
    const underWay = dispatch(
      api.util.getRunningQueryThunk(endpoint.name as never, argument as never) as Thunk<unknown>,
    );
    if (underWay) await underWay;
    return await dispatch(endpoint.initiate(argument, { forceRefetch: true, subscribe: false }));
  };
