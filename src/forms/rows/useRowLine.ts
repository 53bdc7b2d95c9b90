import type { ViewStyle } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { FormRowProps } from './FormRowProps';

/** The line below a row; the last one of a section has none. On an error it is red, and the last row has it, too. */
export function useRowLine({ error, lastRow }: Pick<FormRowProps, 'error' | 'lastRow'>): ViewStyle {
  const { colors } = useAppTheme();
  return {
    borderBottomWidth: lastRow && !error ? 0 : 1,
    borderBottomColor: error ? colors.textError : colors.border100,
  };
}
