import { withinTime } from '@/common/withinTime';
import i18n from '@/i18n/i18n';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';

/**
 * In ms: how long `finish` waits while people pick photos, since some phones never return them. Uploads have a limit of
 * their own.
 */
const PICK_LIMIT = 60_000;

/**
 * Shows why a task failed. If people are waiting to send the form (`isAwaited`), it shows even an error that they have
 * already seen.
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
  /** The tasks under way. True: people are picking photos; false: a photo is being uploaded. */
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
      // False if the form has closed, or if `finish` has stopped waiting for this pick.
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
    /** Adds photos that people are picking. If that fails, `pick` must resolve to a function that shows the error. */
    addPick: (pick: Promise<ShowFailure | void>) => add(pick, true),
    upload,

    /**
     * Uploads lost photos again, and waits for all tasks under the loading veil. Returns whether the form may be sent:
     * not if a photo is lost or refused. The next try leaves out refused ones.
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
      // False after `stop`: a failure then shows when people press the button again. Undefined: a pick took too long.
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
