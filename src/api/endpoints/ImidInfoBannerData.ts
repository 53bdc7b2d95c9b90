export type ImidInfoBannerData = {
  title?: string;
  description?: string;
  benefits?: { icon?: string; title?: string }[];
  subtitle?: string;
  subtitleUrl?: string;
  button?: { label?: string };
};
