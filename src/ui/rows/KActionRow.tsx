import { StyleSheet, TouchableOpacity, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { KText } from '../text/KText';
import { RightArrowIcon } from '../icons/RightArrowIcon';
import { useAppTheme } from '../theme/useAppTheme';

type KActionRowProps = {
  label?: string;
  value?: string;
  placeholder?: string;
  labelColor?: ColorValue;
  textDisabled?: boolean;
  /** For a row that shows no label. */
  accessibilityLabel?: string;
  separator?: boolean;
  lastRow?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A row that opens a picker: a small label above a large value. */
export function KActionRow({
  label,
  value,
  placeholder,
  labelColor,
  textDisabled,
  accessibilityLabel,
  separator,
  lastRow,
  onPress,
  style,
}: KActionRowProps) {
  const { colors } = useAppTheme();
  const textColor = textDisabled ? colors.textDisabled : colors.text100;

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[
        styles.row,
        separator && !lastRow && { borderBottomWidth: 1, borderBottomColor: colors.border100 },
        style,
      ]}
    >
      <View style={styles.texts}>
        {!!label && (
          <KText type="p-xxs" numberOfLines={1} style={[styles.label, { color: labelColor ?? textColor }]}>
            {label}
          </KText>
        )}
        <KText type="p-lg" numberOfLines={1} style={{ color: value ? textColor : colors.textDisabled }}>
          {value || placeholder}
        </KText>
      </View>
      <RightArrowIcon />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', width: '100%', minHeight: 60 },
  texts: { flex: 1, justifyContent: 'center', paddingVertical: 6, marginRight: 10 },
  label: { marginBottom: 4 },
});
