import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import { type FilterForm, filterFormShape } from './FilterForm';
import { type ItemCardData, itemCardShape } from './ItemCardData';
import { type MenuStripChip, menuStripChipShape } from './MenuStripChip';

/** The ads at one point of the map, which share a marker. Its `label` is a price. */
export type MapMarkerData = {
  latitude: Id;
  longitude: Id;
  label?: string;
  count?: number;
  highlight?: 0 | 1;
  data?: ItemCardData[];
};

/** A titled part of the list view. */
export type ResultSection = { key: string; title?: string; highlight?: boolean | number; data: ItemCardData[] };

export type SectionItemsOptions = {
  initialView?: 'gallery' | 'list' | 'map';
  mapView?: boolean | number;
  /** The span in degrees that the map zooms to; none where there is no map. */
  zoom?: number;
  center?: { latitude: Id; longitude: Id };
  noThumbUrl?: string;
  needsPhotos?: boolean | number;
  categoryTitle?: string;
};

/** Ads for the gallery, sections for the list, markers for the map. */
export type SectionItemsReply = {
  list?: ItemCardData[] | ResultSection[] | MapMarkerData[];
  count?: number;
  isLastPage?: boolean | number;
  top?: ItemCardData[];
  strip?: MenuStripChip[];
  savedSearch?: { id: Id; [field: string]: unknown };
  error_msg?: unknown;
  options?: SectionItemsOptions;
  filters?: FilterForm;
};

/** An ad, a section or a marker. The `label` of a marker is a string, that of an ad a record. */
const entryShape: Pick<typeof itemCardShape, 'labels' | 'photos'> & { label: 'texts' } & Shape<ResultSection> = {
  labels: [{}],
  label: 'texts',
  photos: [],
  data: [itemCardShape],
};

export const sectionItemsShape: Shape<SectionItemsReply> = {
  list: [entryShape],
  top: [itemCardShape],
  strip: [menuStripChipShape],
  error_msg: 'any',
  savedSearch: { '*': 'any' },
  options: { center: {} },
  filters: filterFormShape,
};
