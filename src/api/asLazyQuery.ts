type Trigger = (argument: never) => unknown;
type MutationHook<Send extends Trigger, State> = () => readonly [Send, State];

/** Makes a mutation look like a lazy query. The cache could send a real one again, and so repeat the change. */
export function asLazyQuery<Send extends Trigger, State extends { isLoading: boolean }>(
  useMutation: MutationHook<Send, State>,
) {
  function useLazyAction() {
    const [send, state] = useMutation();
    return [send, { ...state, isFetching: state.isLoading }] as const;
  }
  return useLazyAction;
}
