/*
 * Draws a form row as a multi-line text area. The area itself gets `noBorder`, as the view around
 * it carries the row's line, which turns red on an error.
 */
import { View } from 'react-native';
import { KTextArea } from '@/ui/fields/KTextArea';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { toStringValue } from '../formValues';
import type { FormRowProps } from './FormRowProps';
import { useRowLine } from './useRowLine';

type TextareaFieldRowProps = FormRowProps & { maxHeight?: number; onFocus?: () => void };

/**
 * Of the props left in `field`, only `maxHeight` and `onFocus` are passed on.
 */
export function TextareaFieldRow({ row, value, onChange, error, lastRow, ...field }: TextareaFieldRowProps) {
  const { colors } = useAppTheme();

  // The style comes from a hook, so no early return may be added above.
  return (
    <View style={useRowLine({ error, lastRow })}>
      <KTextArea
        maxHeight={field.maxHeight}
        onFocus={field.onFocus}
        accessibilityLabel={row.label || row.placeholder}
        placeholder={row.placeholder}
        placeholderColor={colors.textDisabled}
        value={toStringValue(value)}
        onChangeText={onChange}
        error={error}
        noBorder
      />
    </View>
  );
}
