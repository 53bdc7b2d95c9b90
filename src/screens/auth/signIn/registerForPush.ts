import { notificationsApi } from '@/api/endpoints/notifications';
import { requestPushToken } from '@/platform/push';
import { store } from '@/store/store';

/** Registers this phone for the push messages of the person who has just signed in. Never throws. */
export async function registerForPush() {
  try {
    const token = await requestPushToken();
    if (token) await store.dispatch(notificationsApi.endpoints.setDeviceToken.initiate({ params: { token } }));
  } catch (error) {
    console.log('Push messages could not be set up:', error);
  }
}
