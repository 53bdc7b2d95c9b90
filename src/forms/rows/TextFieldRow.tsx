import { StyleSheet, View } from 'react-native';
import { settings } from '@/settings';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { type InputRowProps, PlainInput } from './PlainInput';
import { useRowLine } from './useRowLine';

/** Shown before the short name in the address of a business page. */
const SHORT_ADDRESS_PREFIX = `${new URL(settings.siteOrigin).host}/u/`;

/** A line of text, or the address of a page. */
export function TextFieldRow({ error, lastRow, rowStyle: _, ...input }: InputRowProps) {
  const { colors } = useAppTheme();
  const line = useRowLine({ error, lastRow });

  if (!/url|page/i.test(input.row.name)) return <PlainInput {...input} error={error} style={line} />;
  return (
    <View style={[styles.address, line]}>
      <KText type="p-lg" style={{ color: colors.textDisabled }}>
        {SHORT_ADDRESS_PREFIX}
      </KText>
      <PlainInput {...input} error={error} autoCapitalize="none" style={styles.name} />
    </View>
  );
}

const styles = StyleSheet.create({
  address: { flexDirection: 'row', alignItems: 'center', gap: 2, paddingVertical: 20 },
  name: { flex: 1, minWidth: 0, paddingVertical: 0 },
});
