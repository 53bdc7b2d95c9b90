import type { AdSection, BusinessSection, HomeSection } from '@/api/endpoints/AppInitData';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';

export type HomeFeedRow =
  | { type: 'header'; section: AdSection }
  /** Small cards, two in a row. */
  | { type: 'row'; items: ItemCardData[] }
  /** A card as wide as the screen. */
  | { type: 'item'; item: ItemCardData };

const isBusinessSection = (section: HomeSection): section is BusinessSection => section.type === 'bp';

const getCardRows = ({ big, data }: AdSection): HomeFeedRow[] =>
  Number(big) === 1
    ? data.map((item) => ({ type: 'item', item }))
    : data.flatMap((_, position) =>
        position % 2 ? [] : [{ type: 'row', items: data.slice(position, position + 2) } as const],
      );

/** The featured sections as the home screen shows them: business pages in bands at the top, ads row by row below. */
export function buildHomeFeed(featured: HomeSection[] = []) {
  const adSections = featured.filter((section): section is AdSection => !isBusinessSection(section));
  return {
    businesses: featured.filter(isBusinessSection),
    rows: adSections.flatMap((section): HomeFeedRow[] => [
      { type: 'header', section },
      ...getCardRows({ ...section, data: section.data ?? [] }),
    ]),
  };
}
