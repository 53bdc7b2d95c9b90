import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Verified from '@/img/verified.svg';
import { CAction } from '../buttons/CAction';
import { hiddenFromScreenReaders } from '../text/hiddenFromScreenReaders';
import { KText } from '../text/KText';
import { MenuIconComponent } from './MenuIconComponent';
import { RightArrow } from '../icons/RightArrow';
import { TextWrapper, type TextWrapperColor } from '../text/TextWrapper';
import type { Theme } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';
import { useStyles } from '../theme/useStyles';

export type OptionRowProps = {
  label?: string;
  /** Drawn at the right, unless there is a `textValue`. */
  value?: ReactNode;
  /** The value is a switch or similar, whose name for screen readers is the label. */
  isValueLabelled?: boolean;
  textValue?: string;
  valueColor?: TextWrapperColor;
  /** A second line under the label. */
  info?: string;
  showArrow?: boolean;
  lastRow?: boolean;
  /** Dims the label; the row can still be pressed. */
  disabled?: boolean;
  titleImg?: string | null;
  /** "verification" shows below the label whether the account `isVerified`. */
  type?: string;
  isVerified?: unknown;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  labelColor?: ColorValue;
  /** The most lines that the label may take; unlimited by default. */
  labelLines?: number;
};

/** A row with a label at the left and a value at the right. */
export function OptionRow({
  label,
  value,
  isValueLabelled,
  textValue,
  valueColor = 'text',
  info,
  showArrow,
  lastRow,
  disabled,
  titleImg,
  type,
  isVerified,
  onPress,
  style,
  labelStyle,
  labelColor,
  labelLines,
}: OptionRowProps) {
  const styles = useStyles(makeStyles);

  const row = (
    <View style={[styles.row, lastRow && styles.lastRow, style]}>
      <View style={styles.labelBlock}>
        <View style={styles.labelLine}>
          <MenuIconComponent img={titleImg} />
          <TextWrapper
            {...(isValueLabelled && hiddenFromScreenReaders)}
            color={labelColor ? undefined : disabled ? 'disabled' : 'text'}
            forceColor={labelColor}
            numberOfLines={labelLines}
            style={[styles.label, labelStyle]}
          >
            {label}
          </TextWrapper>
        </View>
        {!!info && (
          <TextWrapper color="light" numberOfLines={3} style={styles.info}>
            {info}
          </TextWrapper>
        )}
        {type === 'verification' && <VerificationMark isVerified={!!isVerified} />}
      </View>
      <View style={styles.valueBlock}>
        {textValue ? (
          <TextWrapper
            color={valueColor}
            numberOfLines={3}
            style={textValue.length > 30 ? styles.longValue : styles.value}
          >
            {textValue}
          </TextWrapper>
        ) : (
          value
        )}
      </View>
      {showArrow && <RightArrow size="24" />}
    </View>
  );

  if (!onPress) return row;
  return (
    <CAction event="optionRow" onPress={onPress}>
      {row}
    </CAction>
  );
}

/** The state of the verification. "Verify Now" only looks like a button: the press goes to the row. */
function VerificationMark({ isVerified }: { isVerified: boolean }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  if (!isVerified) {
    return (
      <View style={styles.verifyButton}>
        <KText type="h-sm" style={{ color: colors.bgPrimary }}>
          {t('verify_now')}
        </KText>
      </View>
    );
  }
  return (
    <View style={styles.verifiedChip}>
      <Verified width={14} height={14} color={colors.textSuccess} style={styles.verifiedIcon} />
      <KText type="p-sm" style={{ color: colors.text100, flexShrink: 1 }}>
        {t('verified')}
      </KText>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      width: '100%',
      minHeight: 56,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    lastRow: { borderBottomWidth: 0 },
    labelBlock: { flex: 1, paddingVertical: 12, marginRight: 10 },
    labelLine: { flexDirection: 'row', alignItems: 'center' },
    label: { flex: 1, fontSize: 16, lineHeight: 22, opacity: 0.8 },
    info: { fontSize: 14, marginTop: 4 },
    valueBlock: { alignItems: 'center' },
    value: { fontSize: 17, maxWidth: 150, textAlign: 'center' },
    longValue: { fontSize: 17, width: 150, marginLeft: 10, marginVertical: 10 },
    verifiedChip: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      marginVertical: 8,
      padding: 12,
      borderRadius: 6,
      backgroundColor: colors.bgSuccess,
    },
    verifiedIcon: { marginLeft: 4, marginRight: 8 },
    verifyButton: {
      alignSelf: 'flex-start',
      marginVertical: 14,
      padding: 12,
      borderRadius: 16,
      backgroundColor: colors.accentRaspberry,
    },
  });
