import type { ViewStyle } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { FormRowProps } from './FormRowProps';

/** The line under a row. It also marks the row as wrong, and then stands under the last one of a section, too. */
export function useRowLine({ error, lastRow }: Pick<FormRowProps, 'error' | 'lastRow'>): ViewStyle {
  const { colors } = useAppTheme();
  return {
    borderBottomWidth: lastRow && !error ? 0 : 1,
    borderBottomColor: error ? colors.textError : colors.border100,
  };
}
