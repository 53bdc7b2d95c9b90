import { navigationRef } from './navigationRef';

/** False while another screen, such as the forced update, has replaced the tabs. */
export const hasTabs = () => !!navigationRef.getRootState()?.routes.some(({ name }) => name === 'TabsNavigator');
