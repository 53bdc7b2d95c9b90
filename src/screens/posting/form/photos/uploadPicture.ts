import { postingApi } from '@/api/endpoints/posting';
import { serverMessage } from '@/api/serverMessage';
import i18n from '@/i18n/i18n';
import { filePart } from '@/platform/filePart';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';

/** Picks whose error was shown: photos that were picked together show only one. */
const reportedPicks = new Set<string>();

function showError(pick: string, message: string) {
  if (reportedPicks.has(pick)) return;
  reportedPicks.add(pick);
  store.dispatch(openMessageOverlay({ title: message || i18n.t('server_error'), type: 'error' }));
}

/** Uploads a picture before the ad is sent, and returns the server's name for it, or undefined after a failure. */
export async function uploadPicture(
  kind: 'uploadItemImage' | 'uploadItemDocument',
  address: string,
  pick: string,
): Promise<string | undefined> {
  const { [kind]: upload } = postingApi.endpoints;
  try {
    const body = new FormData();
    body.append('image', await filePart(address, 'image/jpeg'));
    const { data } = await store.dispatch(upload.initiate({ body }, { track: false }));
    if (data?.name) return data.name;
    showError(pick, serverMessage(data?.error_msg));
  } catch (error) {
    console.error('A picture could not be read:', error);
    showError(pick, '');
  }
  return undefined;
}

let lastPick = 0;

/** An id for the photos picked together. */
export const newPick = () => String((lastPick += 1));
