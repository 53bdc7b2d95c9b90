/*
 * Shows a label with an optional value, hint and arrow, and makes the whole row pressable when it
 * has a handler. The row is built first as a plain view. Without `onPress`, or when disabled, it
 * is returned like that; otherwise a `CAction` wraps it and puts the title image in front. An
 * empty `textValue` counts as no value: the label stays large and the dot is left out too.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CAction } from '../buttons/CAction';
import { HintIconComponent } from '../tooltips/HintIconComponent';
import { MenuIconComponent } from './MenuIconComponent';
import { RightArrowIcon } from '../icons/RightArrowIcon';
import { TextWrapper } from '../text/TextWrapper';
import type { Theme } from '../theme/theme';
import { useStyles } from '../theme/useStyles';

export type VerticalOptionRowProps = {
  label: string;
  textValue?: string;
  /**
   * Colours the label and adds the translated `needs_correcting` to it for screen readers, which
   * don't convey the colour.
   */
  error?: boolean;
  /**
   * Wins over `onPress` and `showArrow`: the row loses its press and its arrow, and the value gets
   * a paler colour.
   */
  disabled?: boolean;
  showArrow?: boolean;
  lastRow?: boolean;
  /** A "#…" colour, shown as a dot in front of the value. */
  icon?: string;
  hint?: string;
  /**
   * Drawn only while the row can be pressed, as it belongs to the pressable wrapper.
   */
  titleImg?: string | null;
  onPress?: () => void;
  /**
   * Goes to the inner row, not to the pressable wrapper, and comes after `lastRow`, so it can
   * bring the bottom line back.
   */
  style?: StyleProp<ViewStyle>;
  valueContainerStyle?: StyleProp<ViewStyle>;
};

/** A row for a choice: the label small above the value, or alone until there is one. */
export function VerticalOptionRow({
  label,
  textValue,
  error,
  disabled,
  showArrow,
  lastRow,
  icon,
  hint,
  titleImg,
  onPress,
  style,
  valueContainerStyle,
}: VerticalOptionRowProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  const row = (
    <View style={[styles.row, lastRow && styles.lastRow, style]}>
      <View style={styles.texts}>
        <TextWrapper
          accessibilityLabel={error ? `${label}, ${t('needs_correcting')}` : undefined}
          color={error ? 'error' : 'light'}
          style={textValue ? styles.smallLabel : styles.label}
        >
          {label}
        </TextWrapper>
        {!!textValue && (
          <View style={[styles.value, valueContainerStyle]}>
            {icon?.startsWith('#') && <View style={[styles.dot, { backgroundColor: icon }]} />}
            <TextWrapper color={disabled ? 'veryVeryLight' : 'text'} numberOfLines={1} style={styles.valueText}>
              {textValue}
            </TextWrapper>
          </View>
        )}
      </View>
      {!!hint && (
        <View style={styles.hint}>
          <HintIconComponent hint={hint} />
        </View>
      )}
      {showArrow && !disabled && <RightArrowIcon />}
    </View>
  );

  if (!onPress || disabled) return row;
  return (
    <CAction
      event="verticalOption"
      eventParams={{ label }}
      // Screen readers see the row as one element and can't reach the hint's own button.
      accessibilityHint={hint}
      onPress={onPress}
      style={styles.pressable}
    >
      <MenuIconComponent img={titleImg} />
      {row}
    </CAction>
  );
}

/**
 * `width: '100%'` fills the line, and `flexShrink: 1` gives back what the image in front needs:
 * beside an image 40 wide, in a line of 300, the row ends up 260 wide.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    pressable: { flexDirection: 'row', alignItems: 'center' },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      width: '100%',
      flexShrink: 1,
      minHeight: 60,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    lastRow: { borderBottomWidth: 0 },
    texts: { flex: 1 },
    label: { fontSize: 17 },
    smallLabel: { fontSize: 13, marginTop: 6 },
    value: { flexDirection: 'row', alignItems: 'center' },
    valueText: { flexShrink: 1, fontSize: 17 },
    dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 1, borderColor: '#ccc', marginRight: 8 },
    hint: { width: 22, height: 22, marginRight: 10, alignItems: 'center', justifyContent: 'center' },
  });
