import { useEffect, useRef } from 'react';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** Look-ups that people may have to wait for. Of each kind, only the newest counts. */
export function useLookUps<Kind extends string>() {
  const running = useRef<{ [kind in Kind]?: Promise<boolean> }>({});
  const stopWaiting = useRef(() => {});

  useEffect(
    () => () => {
      running.current = {};
    },
    [],
  );

  return {
    /** Passes the reply to `take`, unless the look-up no longer counts. `take` returns false if it has failed. */
    run: <Reply>(kind: Kind, request: PromiseLike<Reply>, take: (reply: Reply) => false | void) => {
      const own: Promise<boolean> = Promise.resolve(request).then((reply) => {
        if (running.current[kind] !== own) return true;
        delete running.current[kind];
        return take(reply) !== false;
      });
      running.current[kind] = own;
    },
    underWay: (kind: Kind) => running.current[kind],
    forget: (...kinds: Kind[]) => {
      for (const kind of kinds) delete running.current[kind];
    },
    /** Waits for all look-ups under the loading veil. False if one has failed, or after `stopWaiting`. */
    wait: async () => {
      const all = Object.values<Promise<boolean> | undefined>(running.current);
      if (!all.length) return true;
      const finished = Promise.all(all).then((outcomes) => !outcomes.includes(false));
      const stopped = new Promise<boolean>((resolve) => {
        stopWaiting.current = () => resolve(false);
      });
      return withLoadingVeil(async () => ({ data: await Promise.race([finished, stopped]) }));
    },
    stopWaiting: () => stopWaiting.current(),
  };
}
