import { Mixpanel } from 'mixpanel-react-native';
import { settings } from '@/settings';

/** Starts the second product-analytics client, without automatic events; without a token it stays off. */
export async function initMixpanel() {
  if (!settings.mixpanelToken) return;
  await new Mixpanel(settings.mixpanelToken, false).init();
}
