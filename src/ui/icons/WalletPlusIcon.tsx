import type { SvgProps } from 'react-native-svg';
import { useAppTheme } from '../theme/useAppTheme';
import WalletPlus from './wallet_plus.svg';

/** The plus of buttons that add money or a bundle. */
export function WalletPlusIcon(props: SvgProps) {
  const { colors } = useAppTheme();
  return <WalletPlus color={colors.textButton} {...props} />;
}
