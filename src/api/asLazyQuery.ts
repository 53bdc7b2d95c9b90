type Trigger = (argument: never) => unknown;
type MutationHook<Send extends Trigger, State> = () => readonly [Send, State];

/** Makes a mutation look like a lazy query. A real query could be sent again when a screen comes back. */
export function asLazyQuery<Send extends Trigger, State extends { isLoading: boolean }>(
  useMutation: MutationHook<Send, State>,
) {
  function useLazyAction() {
    const [send, state] = useMutation();
    return [send, { ...state, isFetching: state.isLoading }] as const;
  }
  return useLazyAction;
}
