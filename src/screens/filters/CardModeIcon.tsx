/*
 * Draws the card mode picture through ModeIcon; props from the caller override these defaults.
 */
import { ModeIcon, type ModeIconProps } from './ModeIcon';
import Drawing from './icons/card_mode.svg';

export const CardModeIcon = (props: ModeIconProps) => <ModeIcon drawing={Drawing} dimmed="text400" {...props} />;
