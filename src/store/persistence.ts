import { createPersistor } from './createPersistor';
import { store } from './store';

/** Starts reading at once, so that the first screen waits as little as possible. */
export const persistor = createPersistor(store);
