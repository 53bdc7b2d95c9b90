/*
 * Draws the info circle in `iconColor`; the other props come last, so a `color` among them wins.
 */
import type { SvgProps } from 'react-native-svg';
import InfoCircle from '@/img/inputs/info_circle.svg';

export const InfoTooltipIcon = ({ iconColor = '#F83843', ...props }: SvgProps & { iconColor?: string }) => (
  <InfoCircle color={iconColor} {...props} />
);
