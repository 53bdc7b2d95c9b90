import type { Shape } from '@/api/makeSound';

/** What the verification of a company is for, and what it takes. */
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
