import { api } from '@/api/api';
import { store } from './store';

/** For the start-up record and all that depends on who is signed in and in which language. */
export const invalidateAppInit = () => {
  store.dispatch(api.util.invalidateTags(['AppInit']));
};

/** Once a change has got through, not after a failure: see `alsoOnHomepage`. */
export const invalidateHomepage = () => {
  store.dispatch(api.util.invalidateTags(['Homepage']));
};

/** While signed in, this asks for the current user again. */
export const invalidateUserData = () => {
  store.dispatch(api.util.invalidateTags(['UserData']));
};

export const invalidateUserDataAndAppInit = () => {
  store.dispatch(api.util.invalidateTags(['UserData', 'AppInit']));
};
