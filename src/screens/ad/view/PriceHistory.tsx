/*
 * Lists an ad's prices with the day of each, in the order in which the data has them. The days are
 * written in the app's language, for which the locale imports matter: they register Armenian and
 * Russian with dayjs, which has only English built in.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/hy-am';
import 'dayjs/locale/ru';
import utc from 'dayjs/plugin/utc';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { ARMENIAN_TIME } from '@/common/constants';
import { CurrencySymbol, LANGUAGES } from '@/common/enums';
import { KText } from '@/ui/text/KText';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

// Must run before formatDay is called. Without the plugin, utcOffset only reads the offset and
// returns a number, on which the call of locale would fail.
dayjs.extend(utc);

/**
 * Takes seconds, not milliseconds. The fixed offset makes the day the same on each device,
 * whatever its time zone: with four hours, 1704056400 is 21:00 UTC on 31 December 2023, but gives
 * 1 January 2024.
 */
const formatDay = (seconds: number, locale: string) =>
  dayjs.unix(seconds).utcOffset(ARMENIAN_TIME).locale(locale).format('D MMMM YYYY');

export function PriceHistory({ title, data = [] }: NonNullable<ItemViewData['price_history']>) {
  const { i18n } = useTranslation();
  const { colors } = useAppTheme();
  const color = { color: colors.text100 };
  // Without entries the title is left out too. The default covers missing data, so the length can
  // be read.
  if (!data.length) return null;

  // The rows hold no state, so their index will do as a key. The no-break space keeps the currency
  // on the same line as the price; a currency without a symbol leaves the number alone.
  return (
    <View style={[styles.block, { borderColor: colors.border100, backgroundColor: colors.bgPrimary }]}>
      <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
        {title}
      </TextWrapper>
      {data.map(({ created, currency, price }, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.next]}>
          <KText type="p-md" style={[styles.day, color]}>
            {formatDay(created, LANGUAGES[i18n.language as keyof typeof LANGUAGES])}
          </KText>
          <KText type="p-md" style={color}>
            {`${price}\u00a0${CurrencySymbol[currency] ?? ''}`}
          </KText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16, borderBottomWidth: 1 },
  title: { fontSize: 18, fontWeight: '800', marginBottom: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  next: { marginTop: 12 },
  day: { flexShrink: 1 },
});
