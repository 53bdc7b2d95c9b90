/*
 * Passes the list drawing to ModeIcon, with text200 when disabled.
 */
import { ModeIcon, type ModeIconProps } from './ModeIcon';
import Drawing from './list_mode.svg';

export const ListModeIcon = (props: ModeIconProps) => <ModeIcon drawing={Drawing} dimmed="text200" {...props} />;
