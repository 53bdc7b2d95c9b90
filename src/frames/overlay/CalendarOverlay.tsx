import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Calendar, LocaleConfig } from 'react-native-calendars';
import { getCalendarLocale } from '@/common/calendarLocales';
import { SECOND_TAP } from '@/common/constants';
import { layoutAnimate } from '@/common/layoutAnimate';
import i18n from '@/i18n/i18n';
import { languages } from '@/i18n/languages';
import type { OverlayCalendar } from '@/store/overlaySlice';
import { KText } from '@/ui/text/KText';
import type { ThemeColors } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { processMarkedDates } from './processMarkedDates';

for (const { code } of languages) LocaleConfig.locales[code] = getCalendarLocale(code);

const setCalendarLanguage = (language: string) => {
  LocaleConfig.defaultLocale = language;
};
setCalendarLanguage(i18n.language);
i18n.on('languageChanged', setCalendarLanguage);

/** The days on which an ad was or will be renewed. There is nothing to pick; a tap beside the card closes it. */
export default function CalendarOverlay({ markedDates, dismissFct }: OverlayCalendar & { dismissFct: () => void }) {
  const { t } = useTranslation();
  const { dark, colors } = useAppTheme();
  const { width } = useFrameSize();

  const [shownAt] = useState(() => performance.now());

  useEffect(() => layoutAnimate(), []);

  const pressOutside = () => {
    // The second of two quick taps on the button that opened the calendar must not close it.
    if (performance.now() - shownAt > SECOND_TAP) dismissFct();
  };

  return (
    <Pressable accessibilityLabel={t('close')} onPress={pressOutside} style={styles.outside}>
      <Pressable
        accessible={false}
        role="dialog"
        onPress={() => {}}
        style={[styles.card, { width: width - 60, backgroundColor: colors.bgPrimary }]}
      >
        <KText accessibilityRole="header" type="h-2xl" style={[styles.title, { color: colors.text100 }]}>
          {t('show_all_renewal_dates')}
        </KText>
        <Calendar
          key={String(dark)}
          firstDay={1}
          theme={createCalendarTheme(colors)}
          markingType="custom"
          markedDates={processMarkedDates(markedDates, colors, t)}
        />
      </Pressable>
    </Pressable>
  );
}

const createCalendarTheme = (colors: ThemeColors) => ({
  textDayFontFamily: 'Kelvo-Regular',
  textMonthFontFamily: 'Kelvo-Regular',
  textDayHeaderFontFamily: 'Kelvo-Regular',
  textDayFontSize: 16,
  textMonthFontWeight: '500' as const,
  dayTextColor: colors.text300,
  monthTextColor: colors.text100,
  todayTextColor: colors.text100,
  // The days of the months before and after. In the dark theme, `textDisabled` would look like the days of this month.
  textDisabledColor: colors.border200,
  textSectionTitleColor: colors.text300,
  arrowColor: colors.textBrand,
  arrowStyle: { paddingHorizontal: 4 },
  calendarBackground: colors.bgPrimary,
});

const styles = StyleSheet.create({
  outside: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  card: { borderRadius: 16, paddingHorizontal: 14, paddingTop: 24, paddingBottom: 10 },
  title: { textAlign: 'center', marginBottom: 8 },
});
