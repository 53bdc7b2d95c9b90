import type { TFunction } from 'i18next';
import type { OverlayCalendar } from '@/store/overlaySlice';
import type { ThemeColors } from '@/ui/theme/theme';

/** The look of each marked day in the calendar; a later entry for the same day wins. */
export const processMarkedDates = (
  markedDates: OverlayCalendar['markedDates'] = [],
  colors: ThemeColors,
  t: TFunction,
) =>
  Object.fromEntries(
    markedDates.map(({ date, isPast }) => [
      date,
      {
        accessibilityLabel: t(isPast ? 'renewed' : 'renewal'),
        customStyles: {
          text: { color: isPast ? colors.textSuccess : colors.textBrand, fontWeight: '500' as const },
          container: { backgroundColor: isPast ? colors.bgSuccess : colors.controlBrand200 },
        },
      },
    ]),
  );
