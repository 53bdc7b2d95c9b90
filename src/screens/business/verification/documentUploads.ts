import { getImageUri } from '@/common/getImageUri';
import type { FormValues } from '@/forms/formValues';

/** Sends a photo ahead of its form; gives the server's name for it, or fails with what the server said. */
type Upload = (address: string) => Promise<string>;

/** Photos lie at an address, on the phone or on the server; names that the server gave have no "/". */
const isPhoto = (values: FormValues, row: string) =>
  Number(values[`__asset__${row}`]) === 1 && !!getImageUri(values[row])?.includes('/');

/**
 * The photos of a form on their way to the server: each row uploads one at a time, and only the photo that it holds in the
 * end counts.
 */
export function createDocumentUploads(upload: Upload) {
  const names = new Map<string, string>();
  const failures = new Map<string, unknown>();
  const running = new Map<string, Promise<void>>();
  let photos: Record<string, string> = {};

  const start = (row: string) => {
    const address = photos[row];
    if (!address || names.has(address) || failures.has(address) || running.has(row)) return;
    const run = upload(address)
      .then(
        (name) => void names.set(address, name),
        (failure: unknown) => void failures.set(address, failure),
      )
      .then(() => {
        running.delete(row);
        start(row);
      });
    running.set(row, run);
  };
  const startAll = () => Object.keys(photos).forEach(start);

  const finish = async () => {
    while (running.size) await Promise.all(running.values());
  };

  const follow = (values: FormValues) => {
    const rows = Object.keys(values).filter((row) => isPhoto(values, row));
    photos = Object.fromEntries(rows.map((row) => [row, getImageUri(values[row]) ?? '']));
  };

  return {
    /** Takes every report of the form's values. */
    report: (values: FormValues) => {
      // What got lost on the way may pass now; what the server refused would be refused again.
      for (const [address, failure] of failures) if (!Object(failure).reply) failures.delete(address);
      follow(values);
      startAll();
    },
    /** The values with the server's names in the place of the photos. Fails while one of them has none. */
    settle: async (values: FormValues): Promise<FormValues> => {
      await finish();
      failures.clear();
      startAll();
      await finish();
      for (const address of Object.values(photos)) if (failures.has(address)) throw failures.get(address);
      return {
        ...values,
        ...Object.fromEntries(Object.entries(photos).map(([row, address]) => [row, names.get(address)])),
      };
    },
  };
}
