import type { Shape } from '@/api/fitToShape';

/** How an announcement shows: 2 in a sheet, any other number on a page of its own. */
export const FeatureAnnouncementType = { FULL_PAGE: 1, BOTTOM_SHEET: 2 } as const;

/** `description`, `steps` and `outroText` are HTML. The fields with `mobile_` say what a press opens. */
export type AnnouncementFeature = {
  type?: number;
  title?: string;
  description?: string;
  steps?: string[];
  image?: string;
  darkImage?: string;
  outroText?: string;
  footerInfoText?: string;
  mobile_footer_info_text_cta?: string;
  buttonText?: string;
  mobile_button_cta?: number | string;
};

export type FeatureAnnouncement = {
  id: number;
  title?: string;
  /** HTML. */
  description?: string;
  features?: AnnouncementFeature[];
};

export const featureAnnouncementShape: Shape<FeatureAnnouncement> = { features: [{ steps: [] }] };
