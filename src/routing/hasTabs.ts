import { navigationRef } from './navigationRef';

/** False while a screen that nothing may lead past has taken the place of the tabs. */
export const hasTabs = () => !!navigationRef.getRootState()?.routes.some(({ name }) => name === 'TabsNavigator');
