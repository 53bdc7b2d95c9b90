/*
 * Takes the build number from the browser kits, or NaN without one.
 */
import { browserKits } from './browserKits';

export const getBuildNumber = () => browserKits().buildNumber ?? NaN;
