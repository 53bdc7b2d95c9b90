import { notificationsApi } from '@/api/endpoints/notifications';
import { signInApi } from '@/api/endpoints/signIn';
import { withinTime } from '@/common/withinTime';
import { resetPostHogUser } from '@/platform/analytics';
import { getPushToken } from '@/platform/push';
import { store } from '@/store/store';
import { resetUserData } from '@/store/userSlice';

/** A phone without a connection may never get to its token. */
const TOKEN_LIMIT = 3000;

/** This phone gets no more messages that are meant for the person. */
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

/** Ends the session on the server, and here whatever the server says. One at a time: a second call joins the first. */
export const signOut = () =>
  (underWay ??= endSession().finally(() => {
    underWay = undefined;
  }));
