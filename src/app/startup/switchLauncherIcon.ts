import { availableDynamicIcons } from '@/common/constants';
import { changeIcon, getIcon } from '@/platform/launcherIcon';
import { fetchRemoteSetting } from '@/platform/remoteSettings';

const isKnown = (name: string) => (availableDynamicIcons as readonly string[]).includes(name);

/** Sets the launcher icon that the remote settings name. A change can end the app, so it only happens when needed. */
export async function switchLauncherIcon() {
  try {
    const named = await fetchRemoteSetting('LAUNCHER_ICON');
    if (!named) return;
    const wanted = isKnown(named) ? named : 'Default';
    const inUse = await getIcon().catch((error) => console.error('Error fetching icon:', error));
    if (wanted === inUse) return;
    await changeIcon(wanted).catch((error) => console.error('Error changing icon:', error));
  } catch (error) {
    console.error('Error handling icon change:', error);
  }
}
