import type { Shape } from '@/api/fitToShape';

export type EmployerInfoData = {
  photo?: string;
  /** Empty until the owner has filled anything in. */
  name?: string;
  type?: string;
  location?: string;
  info?: string[];
  description?: string;
};

export const employerInfoShape: Shape<EmployerInfoData> = { info: [] };
