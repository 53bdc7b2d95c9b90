type Trigger = (argument: never) => unknown;
type MutationHook<Send extends Trigger, State> = () => readonly [Send, State];

/**
 * Gives an action the form of a lazy query. Real queries would do for reads alone: the cache may send them again when a
 * screen comes back.
 */
export function asLazyQuery<Send extends Trigger, State extends { isLoading: boolean }>(
  useMutation: MutationHook<Send, State>,
) {
  function useLazyAction() {
    const [send, state] = useMutation();
    return [send, { ...state, isFetching: state.isLoading }] as const;
  }
  return useLazyAction;
}
