/*
 * Passes the card drawing to ModeIcon, with text400 when disabled.
 */
import { ModeIcon, type ModeIconProps } from './ModeIcon';
import Drawing from './card_mode.svg';

export const CardModeIcon = (props: ModeIconProps) => <ModeIcon drawing={Drawing} dimmed="text400" {...props} />;
