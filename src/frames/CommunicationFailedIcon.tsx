import type { SvgProps } from 'react-native-svg';
import Light from '@/img/communication_failed.svg';
import Dark from '@/img/communication_failed_dark.svg';
import { useAppTheme } from '@/ui/useAppTheme';

export function CommunicationFailedIcon(props: SvgProps) {
  const { dark } = useAppTheme();
  return dark ? <Dark {...props} /> : <Light {...props} />;
}
