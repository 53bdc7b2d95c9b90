import { appApi } from '@/api/endpoints/app';
import { persistor } from '@/store/persistence';
import { store } from '@/store/store';

// Requests `getAppInit` as soon as the stored session is restored, while the first screens are still being drawn.
const ask = () => {
  stop();
  store.dispatch(appApi.endpoints.getAppInit.initiate({}));
};
const stop = persistor.subscribe(ask);
if (persistor.isRestored()) ask();
