/*
 * Types the texts of an info banner, with a shape for its nested benefits and button.
 */
import type { Shape } from '@/api/fitToShape';

export type ImidInfoBannerData = {
  title?: string;
  description?: string;
  benefits?: { icon?: string; title?: string }[];
  subtitle?: string;
  subtitleUrl?: string;
  button?: { label?: string };
};

export const imidInfoBannerShape: Shape<ImidInfoBannerData> = { benefits: [{}], button: {} };
