import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useState } from 'react';

/** What shows until a component's code has loaded. */
export const StandInContext = createContext<ReactNode>(null);

/**
 * A component whose code loads when it is first drawn, or earlier by `fetchCode`. React's `lazy` would show the
 * stand-in for a third of a second even if the code is there.
 */
export function lazyPart<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined;
  const fetchCode = async () => (loaded ??= (await load()).default);

  function LazyPart(props: Props) {
    const standIn = useContext(StandInContext);
    const [Part, setPart] = useState(() => loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();

    useEffect(() => {
      if (Part) return;
      fetchCode().then(
        (part) => setPart(() => part),
        (error) => setFailure({ error }),
      );
    }, [Part]);

    if (failure) throw failure.error;
    return Part ? <Part {...props} /> : standIn;
  }
  return Object.assign(LazyPart, { fetchCode });
}
