import { getImageUri } from '@/common/getImageUri';
import type { FormValues } from '@/forms/formValues';

/**
 * Uploads a photo before its form is sent. Resolves to the server's name for it, or rejects with an error, which has a
 * `reply` if the server has refused the photo.
 */
type Upload = (address: string) => Promise<string>;

/** Whether the row holds the address of a photo: the names that the server gives to uploads have no "/". */
const isPhoto = (values: FormValues, row: string) =>
  Number(values[`__asset__${row}`]) === 1 && !!getImageUri(values[row])?.includes('/');

/** Uploads a form's photos while people fill it in: one at a time per row, and only a row's last photo counts. */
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
    /** Call it with the form's values after each change. */
    report: (values: FormValues) => {
      // Failed uploads are tried again, unless the server has refused the photo.
      for (const [address, failure] of failures) if (!Object(failure).reply) failures.delete(address);
      follow(values);
      startAll();
    },
    /**
     * Waits for the uploads, and repeats failed ones. Returns the values with the server's names in place of the
     * photos, or rejects if one has failed again.
     */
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
