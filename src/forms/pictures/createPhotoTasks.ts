import { withinTime } from '@/common/withinTime';
import i18n from '@/i18n/i18n';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/** In ms: how long `finish` waits for a pick. Some phones never answer one; uploads end by themselves. */
const PICK_LIMIT = 60_000;

/**
 * Shows why a task failed. `isAwaited`: people are waiting to send the form, so the error shows even if they have seen
 * one for the same photos before.
 */
export type ShowFailure = (isAwaited: boolean) => void;

/** Uploads a photo. Resolves to 'lost' if no answer came, or to a function that shows why the server refused it. */
export type Upload = () => Promise<ShowFailure | 'lost' | void>;

const showLost = () =>
  store.dispatch(
    openMessageOverlay({
      title: i18n.t('photos_not_uploaded'),
      body: i18n.t('photos_not_uploaded_info'),
      type: 'error',
    }),
  );

/** The photos of a form that are being picked, reduced or uploaded. */
export function createPhotoTasks() {
  /** The tasks under way; true for those in which people pick photos. */
  const running = new Map<Promise<void>, boolean>();
  /** The uploads that got no answer. */
  const lost = new Set<Upload>();
  let lastUpload: Promise<unknown> = Promise.resolve();
  let isOpen = true;
  let isAwaited = false;
  let failure: ShowFailure | undefined;
  let stop = () => {};

  const add = (task: Promise<ShowFailure | void>, isPick: boolean) => {
    const run: Promise<void> = task.then((showFailure) => {
      // False for a pick after `finish` has shown a timeout.
      const isExpected = running.delete(run) && isOpen;
      if (!isExpected || !showFailure) return;
      if (isAwaited) failure ??= showFailure;
      else showFailure(false);
    });
    running.set(run, isPick);
  };

  /** Uploads photos one after another: side by side, a slow connection finishes none of them in time. */
  const upload = (send: Upload) => {
    const sending = lastUpload.then(async () => {
      const outcome = isOpen ? await send() : undefined;
      if (outcome !== 'lost') return outcome;
      lost.add(send);
    });
    lastUpload = sending;
    add(sending, false);
  };

  return {
    /** If `pick` fails, it resolves to a function that shows the error. */
    addPick: (pick: Promise<ShowFailure | void>) => add(pick, true),
    upload,

    /**
     * Uploads lost photos again, waits under the loading veil until no task is running, and returns whether the form
     * may be sent: not without a photo that gets lost again. If the server refuses one, people may send the form again
     * without it.
     */
    async finish() {
      // A second press: the first one sends the form.
      if (isAwaited) return false;
      const again = [...lost];
      lost.clear();
      again.forEach(upload);
      if (!running.size && !failure) return true;
      isAwaited = true;
      const stopped = new Promise<boolean>((resolve) => {
        stop = () => resolve(false);
      });
      const finished = async () => {
        // Without a connection, each of the others would take a minute to get lost, too.
        while (running.size && !lost.size) {
          const next = Promise.race(running.keys());
          await ([...running.values()].includes(true) ? withinTime(next, PICK_LIMIT) : next);
        }
        return true;
      };
      const isFinished = await withLoadingVeil(async () => ({ data: await Promise.race([finished(), stopped]) }));
      isAwaited = false;
      // `stop` was called: a failure is shown when people come back and press the button again.
      if (isFinished === false) return false;
      if (!isFinished) for (const [run, isPick] of running) if (isPick) running.delete(run);
      const showFailure = failure ?? (lost.size ? showLost : undefined);
      failure = undefined;
      showFailure?.(true);
      return !!isFinished && !showFailure;
    },

    /** Ends the wait of `finish`, as when people leave the form while it waits. */
    stop: () => stop(),

    /** Call it when the form opens, and the returned function when it closes: then nothing more is uploaded or shown. */
    open() {
      isOpen = true;
      return () => {
        isOpen = false;
        running.clear();
        lost.clear();
        failure = undefined;
        stop();
      };
    },
  };
}

export type PhotoTasks = ReturnType<typeof createPhotoTasks>;
