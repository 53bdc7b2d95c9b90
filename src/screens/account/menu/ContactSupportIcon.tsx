/*
 * Picks the dark or light drawing by the selected theme, and hands the props on unchanged.
 */
import type { SvgProps } from 'react-native-svg';
import { useSelectedTheme } from '@/ui/theme/useSelectedTheme';
import Light from './contact_support.svg';
import Dark from './contact_support_dark.svg';

export const ContactSupportIcon = (props: SvgProps) =>
  useSelectedTheme() === 'dark' ? <Dark {...props} /> : <Light {...props} />;
