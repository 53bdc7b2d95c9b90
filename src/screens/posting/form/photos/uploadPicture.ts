import { postingApi } from '@/api/endpoints/posting';
import { serverMessage } from '@/api/serverMessage';
import type { ShowFailure } from '@/forms/pictures/createPhotoTasks';
import i18n from '@/i18n/i18n';
import { filePart } from '@/platform/filePart';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';

/** Picks whose error was shown: photos that were picked together show only one. */
const reportedPicks = new Set<string>();

const failed = (pick: string, message: string) => ({
  showFailure: (isAwaited: boolean) => {
    if (reportedPicks.has(pick) && !isAwaited) return;
    reportedPicks.add(pick);
    store.dispatch(openMessageOverlay({ title: message || i18n.t('server_error'), type: 'error' }));
  },
});

/** Uploads a picture before the ad is sent. Returns the server's name for it, or a function that shows the error. */
export async function uploadPicture(
  kind: 'uploadItemImage' | 'uploadItemDocument',
  address: string,
  pick: string,
): Promise<{ name?: string; showFailure?: ShowFailure }> {
  const { [kind]: upload } = postingApi.endpoints;
  try {
    const body = new FormData();
    body.append('image', await filePart(address, 'image/jpeg'));
    const { data } = await store.dispatch(upload.initiate({ body }, { track: false }));
    return data?.name ? { name: data.name } : failed(pick, serverMessage(data?.error_msg));
  } catch (error) {
    console.error('A picture could not be read:', error);
    return failed(pick, '');
  }
}

let lastPick = 0;

/** An id for the photos picked together. */
export const newPick = () => String((lastPick += 1));
