/*
 * Passes the map drawing to ModeIcon, with text200 when disabled.
 */
import { ModeIcon, type ModeIconProps } from './ModeIcon';
import Drawing from './map_mode.svg';

export const MapModeIcon = (props: ModeIconProps) => <ModeIcon drawing={Drawing} dimmed="text200" {...props} />;
