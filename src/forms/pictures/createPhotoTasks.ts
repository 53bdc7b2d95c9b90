import { withinTime } from '@/common/withinTime';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** In ms: as long as an upload may take. With less, photos that are only slow would be missing at the second try. */
const LIMIT = 60_000;

/**
 * Shows why a task failed. `isAwaited`: people are waiting to send the form, so the error shows even if they have seen
 * one for the same photos before.
 */
export type ShowFailure = (isAwaited: boolean) => void;

/** The photos of a form that are being picked, reduced or uploaded. */
export function createPhotoTasks() {
  /** The tasks under way; true for those in which people pick photos. */
  const running = new Map<Promise<void>, boolean>();
  let isAwaited = false;
  let failure: ShowFailure | undefined;
  let stop = () => {};

  return {
    /** If `task` fails, it resolves to a function that shows the error. */
    add(task: Promise<ShowFailure | void>, isPick = false) {
      const run: Promise<void> = task.then((showFailure) => {
        // False after the form has closed, or for a pick after `finish` has shown a timeout.
        const isExpected = running.delete(run);
        if (!isExpected || !showFailure) return;
        if (isAwaited) failure ??= showFailure;
        else showFailure(false);
      });
      running.set(run, isPick);
    },

    /**
     * Waits under the loading veil until no task is running, and returns whether the form may be sent. After a failure
     * people may send it again, without the missing photo.
     */
    async finish() {
      // A second press: the first one sends the form.
      if (isAwaited) return false;
      if (!running.size && !failure) return true;
      isAwaited = true;
      const stopped = new Promise<boolean>((resolve) => {
        stop = () => resolve(false);
      });
      const finished = async () => {
        while (running.size) await withinTime(Promise.race(running.keys()), LIMIT);
        return true;
      };
      const isFinished = await withLoadingVeil(async () => ({ data: await Promise.race([finished(), stopped]) }));
      isAwaited = false;
      // `stop` was called: a failure is shown when people come back and press the button again.
      if (isFinished === false) return false;
      // Some phones never answer a pick. Uploads end by themselves.
      if (!isFinished) for (const [run, isPick] of running) if (isPick) running.delete(run);
      const showFailure = failure;
      failure = undefined;
      showFailure?.(true);
      return !!isFinished && !showFailure;
    },

    /** Ends the wait of `finish`, as when people leave the form while it waits. */
    stop: () => stop(),

    /** Once the form has closed, no failure is shown. */
    drop() {
      running.clear();
      failure = undefined;
      stop();
    },
  };
}

export type PhotoTasks = ReturnType<typeof createPhotoTasks>;
