import { postingApi } from '@/api/endpoints/posting';
import { serverMessage } from '@/api/serverMessage';
import { hasRefusalStatus } from '@/common/networkErrors';
import type { ShowFailure } from '@/forms/pictures/createPhotoTasks';
import i18n from '@/i18n/i18n';
import { filePart } from '@/platform/filePart';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';

/** Picks whose error was shown: photos that were picked together show only one. */
const reportedPicks = new Set<number>();

const refused = (pick: number, message: string) => ({
  outcome: (isAwaited: boolean) => {
    if (reportedPicks.has(pick) && !isAwaited) return;
    reportedPicks.add(pick);
    store.dispatch(openMessageOverlay({ title: message || i18n.t('server_error'), type: 'error' }));
  },
});

const lost = { outcome: 'lost' } as const;

/** Whether the picture is on a server already, as when a rejected ad is posted again. */
export const isRemote = (uri: string) => /^https?:/i.test(uri);

/** Uploads a picture before the ad is sent. Returns the server's name for it, or what became of it instead. */
export async function uploadPicture(
  kind: 'uploadItemImage' | 'uploadItemDocument',
  uri: string,
  pick: number,
): Promise<{ name?: string; outcome?: ShowFailure | 'lost' }> {
  const { [kind]: upload } = postingApi.endpoints;
  try {
    const body = new FormData();
    body.append('image', await filePart(uri, 'image/jpeg'));
    const { data, error } = await store.dispatch(upload.initiate({ body }, { track: false }));
    if (data?.name) return { name: data.name };
    return data || hasRefusalStatus(error as Error) ? refused(pick, serverMessage(data?.error_msg)) : lost;
  } catch (error) {
    console.error('A picture could not be read:', error);
    return isRemote(uri) ? lost : refused(pick, '');
  }
}
