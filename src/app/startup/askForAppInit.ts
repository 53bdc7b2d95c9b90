import { appApi } from '@/api/endpoints/app';
import { persistor } from '@/store/persistence';
import { store } from '@/store/store';

// Asks for the start-up record as soon as it is known for whom, while the first screens are still being drawn.
const ask = () => {
  stop();
  store.dispatch(appApi.endpoints.getAppInit.initiate({}));
};
const stop = persistor.subscribe(ask);
if (persistor.isRestored()) ask();
