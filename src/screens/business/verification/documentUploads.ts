import { getImageUri } from '@/common/getImageUri';
import type { FormValues } from '@/forms/formValues';

/**
 * Uploads a photo before its form is sent. Resolves to the server's name for it, or rejects with an error, which has a
 * `reply` if the server has refused the photo.
 */
type Upload = (uri: string) => Promise<string>;

/** Whether the row holds a photo's URI: the names that the server gives to uploads have no "/". */
const isPhoto = (values: FormValues, row: string) =>
  Number(values[`__asset__${row}`]) === 1 && !!getImageUri(values[row])?.includes('/');

/** Uploads a form's photos while people fill it in: one at a time per row, and only a row's last photo counts. */
export function createDocumentUploads(upload: Upload) {
  const names = new Map<string, string>();
  const failures = new Map<string, unknown>();
  const running = new Map<string, Promise<void>>();
  let photos: Record<string, string> = {};

  const start = (row: string) => {
    const uri = photos[row];
    if (!uri || names.has(uri) || failures.has(uri) || running.has(row)) return;
    const run = upload(uri)
      .then(
        (name) => void names.set(uri, name),
        (failure: unknown) => void failures.set(uri, failure),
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
      for (const [uri, failure] of failures) if (!Object(failure).reply) failures.delete(uri);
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
      for (const uri of Object.values(photos)) if (failures.has(uri)) throw failures.get(uri);
      return {
        ...values,
        ...Object.fromEntries(Object.entries(photos).map(([row, uri]) => [row, names.get(uri)])),
      };
    },
  };
}
