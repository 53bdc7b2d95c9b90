import type { Shape } from '@/api/fitToShape';

/** The benefits of verifying a company, and what is needed for it. */
export type BenefitInformationData = {
  title?: string;
  description?: string;
  benefits?: { title?: string }[];
  subtitle?: string;
  requirements?: string[];
  button?: { label?: string };
  image?: string;
  darkimage?: string;
  success?: 0 | 1;
};

export const benefitInformationShape: Shape<BenefitInformationData> = { benefits: [{}], requirements: [], button: {} };
