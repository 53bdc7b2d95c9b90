import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useState } from 'react';

/** What is shown until a part's code is there. */
export const StandInContext = createContext<ReactNode>(null);

/**
 * A part of the app whose code comes when it is first drawn, or by `fetchCode` before that. React's own `lazy` would show
 * its stand-in for a third of a second even then.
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
