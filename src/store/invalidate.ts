import { api } from '@/api/api';
import { store } from './store';

/** Reloads `getAppInit` and everything else that depends on the session or the language. */
export const invalidateAppInit = () => {
  store.dispatch(api.util.invalidateTags(['AppInit']));
};

/** Reloads the homepage. Call it only after a successful change: see `alsoOnHomepage`. */
export const invalidateHomepage = () => {
  store.dispatch(api.util.invalidateTags(['Homepage']));
};

/** Reloads the current user, if signed in. */
export const invalidateUserData = () => {
  store.dispatch(api.util.invalidateTags(['UserData']));
};

export const invalidateUserDataAndAppInit = () => {
  store.dispatch(api.util.invalidateTags(['UserData', 'AppInit']));
};
