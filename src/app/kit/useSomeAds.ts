/*
 * Flattens the featured sections into one list, without items whose price is missing or 0; empty
 * until data arrives.
 */
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';

/** The ads of the home page. */
export function useSomeAds() {
  const { data } = useGetAppInitQuery({});
  return (data?.featured ?? []).flatMap((section) => section.data as ItemCardData[]).filter(({ price }) => price);
}
