import { notificationsApi } from '@/api/endpoints/notifications';
import { requestPushToken } from '@/platform/push';
import { store } from '@/store/store';

/** Tells the server which device belongs to whoever has just signed in. Nothing waits for it, and it never fails. */
export async function registerForPush() {
  try {
    const token = await requestPushToken();
    if (token) await store.dispatch(notificationsApi.endpoints.setDeviceToken.initiate({ params: { token } }));
  } catch (error) {
    console.log('Push messages could not be set up:', error);
  }
}
