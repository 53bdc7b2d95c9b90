import { StyleSheet, View, type ColorValue } from 'react-native';
import { RightArrow } from '../icons/RightArrow';
import { KText } from '../text/KText';
import { useAppTheme } from '../theme/useAppTheme';
import { OptionIcon } from './OptionIcon';
import { OptionRow, type OptionRowProps } from './OptionRow';

type KOptionRowProps = Omit<OptionRowProps, 'valueColor' | 'labelStyle' | 'labelLines'> & {
  valueColor?: ColorValue;
  /** Struck through, before the value. */
  oldValue?: string;
  numberOfLines?: number;
  labelSmall?: boolean;
  /** A colour ("#…") for a dot before the value. */
  icon?: string;
  arrowDown?: boolean;
  hasPadding?: boolean;
  /** Dims the row and disables its press. */
  inactive?: boolean;
};

/** An `OptionRow` that can also show an old value, a coloured dot and an arrow beside its value. */
export function KOptionRow({
  textValue,
  value,
  valueColor,
  oldValue,
  numberOfLines = 3,
  labelSmall,
  icon,
  showArrow,
  arrowDown,
  hasPadding,
  inactive,
  onPress,
  style,
  ...row
}: KOptionRowProps) {
  const { colors } = useAppTheme();
  const color = valueColor ?? colors.text100;

  const shown = (
    <View style={styles.value}>
      {icon?.startsWith('#') && <OptionIcon icon={icon} />}
      {!!textValue && !!oldValue && (
        <KText type="p-md" numberOfLines={numberOfLines} style={[styles.oldValue, { color }]}>
          {oldValue}
        </KText>
      )}
      {textValue ? (
        <KText
          type="p-md"
          numberOfLines={numberOfLines}
          style={[textValue.length > 30 ? styles.longText : styles.text, { color }]}
        >
          {textValue}
        </KText>
      ) : (
        value
      )}
      {showArrow && (
        <RightArrow size={arrowDown ? '20' : '24'} type={arrowDown ? 'down' : 'right'} arrowStyle={styles.arrow} />
      )}
    </View>
  );

  return (
    <OptionRow
      {...row}
      value={shown}
      labelStyle={labelSmall && styles.smallLabel}
      style={[hasPadding && styles.padded, inactive && styles.inactive, style]}
      onPress={inactive ? undefined : onPress}
    />
  );
}

const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 16, maxWidth: 150 },
  longText: { fontSize: 17, width: 150, marginLeft: 10, marginVertical: 10 },
  oldValue: { fontSize: 14, marginRight: 6, textDecorationLine: 'line-through' },
  smallLabel: { fontSize: 15, opacity: 1 },
  arrow: { opacity: 0.3 },
  padded: { paddingHorizontal: 16 },
  inactive: { opacity: 0.2 },
});
