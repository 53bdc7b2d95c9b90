import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Flag from './flag.svg';

type ItemFooterProps = {
  lines: string[];
  /** Without it, there is no link to report the ad. */
  onReport?: () => void;
};

/** Number and date of the ad, and the link to report it. */
export function ItemFooter({ lines, onReport }: ItemFooterProps) {
  const { colors } = useAppTheme();

  return (
    <View style={[styles.row, { borderColor: colors.border100, backgroundColor: colors.bgPrimary }]}>
      <View style={styles.lines}>
        {lines.map((line, index) => (
          // People copy the ad's number when they write to support.
          <TextWrapper key={index} selectable numberOfLines={1} color="veryLight" style={styles.line}>
            {line}
          </TextWrapper>
        ))}
      </View>
      {onReport && <ReportLink onReport={onReport} />}
    </View>
  );
}

function ReportLink({ onReport }: { onReport: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  const askWhetherToReport = () =>
    kActionSheetRef.current?.open({ options: [{ title: t('report_ad'), type: 'error' }], onSelect: onReport });

  return (
    <CAction onPress={askWhetherToReport} style={styles.report}>
      <Flag width={20} height={20} color={colors.text100} style={styles.flag} />
      <TextWrapper color="text" style={styles.label}>
        {t('report_ad')}
      </TextWrapper>
    </CAction>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    /** Puts the report link below if there isn't room for both. */
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
  },
  // No `flexGrow`: with it, phones wouldn't wrap the row.
  lines: { flexShrink: 1 },
  line: { fontSize: 14, lineHeight: 20, marginVertical: 2 },
  report: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%', paddingVertical: 16 },
  flag: { flexShrink: 0 },
  label: { flexShrink: 1, fontSize: 14 },
});
