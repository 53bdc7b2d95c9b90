import type { StoreEnhancer } from '@reduxjs/toolkit';

/**
 * In development, shows the store: press Shift+M in the terminal that the app was started in. Nothing of it is built
 * into a release.
 */
export const inspector: StoreEnhancer =
  process.env.NODE_ENV === 'development'
    ? // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would be built into releases too
      require('redux-devtools-expo-dev-plugin').default({
        name: 'KELVO APP',
        // The overlay holds views, which can't be sent.
        actionsDenylist: ['/pending$', '/fulfilled$', '/rejected$', 'executeQuery', 'overlay/open'],
        stateSanitizer: ({ overlay, ...state }: Record<string, unknown>) => state,
      })
    : (createStore) => createStore;
