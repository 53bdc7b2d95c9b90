import type { TFunction } from 'i18next';
import type { BusinessHoursData } from '@/api/endpoints/BusinessHoursData';
import { ARMENIAN_TIME } from '@/common/constants';

/** Whether a time such as "9:00" is still to come today, in Armenia. */
function isLater(time: string) {
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})$/.exec(time) ?? [];
  const now = new Date(Date.now() + ARMENIAN_TIME * 3_600_000);
  return Number(hours) * 60 + Number(minutes) > now.getUTCHours() * 60 + now.getUTCMinutes();
}

/** Today's opening hours as a text, or the business's own text about its hours. */
export function getHoursText(t: TFunction, hours?: BusinessHoursData | null, workingHours?: string) {
  const day = hours?.list?.find(({ today }) => today === 1);
  if (!day) return workingHours;
  const { from, to } = day;
  // Yesterday's hours may last into a day off.
  if (hours?.is_open === 1) return from && to ? t('today_hours', { from, to }) : t('open_now');
  return t(from && to && isLater(from) ? 'closed_now' : 'closed_for_today');
}
