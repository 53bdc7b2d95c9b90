import { notificationsApi } from '@/api/endpoints/notifications';
import { signInApi } from '@/api/endpoints/signIn';
import { withinTime } from '@/common/withinTime';
import { resetPostHogUser } from '@/platform/analytics';
import { getPushToken } from '@/platform/push';
import { store } from '@/store/store';
import { resetUserData } from '@/store/userSlice';

/** In ms: offline, the phone may never get its push token. */
const TOKEN_LIMIT = 3000;

/** Unregisters this phone from the person's push messages. */
async function stopPushMessages() {
  try {
    const token = await withinTime(getPushToken(), TOKEN_LIMIT);
    if (!token) return;
    const { deleteDeviceToken } = notificationsApi.endpoints;
    const { error } = await store.dispatch(deleteDeviceToken.initiate({ params: { token } }, { track: false }));
    if (error) throw error;
  } catch (error) {
    console.error('Error deleting device token', error);
  }
}

async function endSession() {
  await stopPushMessages();
  await store.dispatch(signInApi.endpoints.userLogout.initiate({}, { track: false }));
  resetPostHogUser();
  store.dispatch(resetUserData());
}

let underWay: Promise<void> | undefined;

/** Signs out on the server, and in the app even if that fails. A second call meanwhile gets the same promise. */
export const signOut = () =>
  (underWay ??= endSession().finally(() => {
    underWay = undefined;
  }));
