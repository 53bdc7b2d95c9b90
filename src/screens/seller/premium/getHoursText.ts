import type { TFunction } from 'i18next';
import type { BusinessHoursData } from '@/api/endpoints/BusinessHoursData';

/** Today's opening hours as a text, or the business's own text about its hours. */
export function getHoursText(t: TFunction, hours?: BusinessHoursData | null, workingHours?: string) {
  const day = hours?.list?.find(({ today }) => today === 1);
  if (!day) return workingHours;
  const { from, to } = day;
  return hours?.is_open === 1 && from && to ? t('today_hours', { from, to }) : t('closed_for_today');
}
