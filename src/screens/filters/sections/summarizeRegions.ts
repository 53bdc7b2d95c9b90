import type { LocationList } from '@/api/endpoints/LocationList';
import type { Id } from '@/api/replies';
import { buildOneLineSummary } from '../filterRules';

/** "Yerevan (3), Kotayk (1)": the regions of the chosen cities, as many as fit on a line. */
export function summarizeRegions(list: LocationList | undefined, chosen: Id[]) {
  const regions = (list?.[0] ?? []).flatMap(([name, id]) => {
    const count = (list?.[id] ?? []).filter(([, city]) => chosen.includes(city)).length;
    return count ? `${name} (${count})` : [];
  });
  return buildOneLineSummary(regions.join(', '));
}
