/*
 * Draws two labelled rows in a bordered box. Both values arrive as finished text and are shown as
 * given, without any formatting; a missing one leaves its label with nothing beside it.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type ValidBlockProps = { validUntil?: string; duration?: string };

/** Until when a service bought earlier is active. */
export function ValidBlock({ validUntil, duration }: ValidBlockProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // The translated label is also the row's key, so the two translations must differ in every
  // language.
  const rows = [
    { label: t('valid_until'), value: validUntil },
    { label: t('duration'), value: duration },
  ];

  return (
    <View style={styles.box}>
      {rows.map(({ label, value }) => (
        <View key={label} style={styles.row}>
          <KText type="p-md" style={styles.label}>
            {label}
          </KText>
          <KText type="p-md" style={styles.value}>
            {value}
          </KText>
        </View>
      ))}
    </View>
  );
}

/**
 * Label and value may both shrink, so a long text wraps within the row instead of pushing the
 * other out.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: colors.border100 },
    row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    label: { flexShrink: 1, color: colors.text200 },
    value: { flexShrink: 1, color: colors.text100, textAlign: 'right' },
  });
