import type { SvgProps } from 'react-native-svg';
import Clear from '@/img/inputs/clear.svg';
import ClearDark from '@/img/inputs/clear_dark.svg';
import { useAppTheme } from '../theme/useAppTheme';

export function InputClear(props: SvgProps) {
  const Drawing = useAppTheme().dark ? ClearDark : Clear;
  return <Drawing {...props} />;
}
