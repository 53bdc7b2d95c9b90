import type { ListOrMap } from './ResumeData';

export type EmployerInfoData = {
  photo?: string;
  /** Empty until the owner has filled anything in. */
  name?: string;
  type?: string;
  location?: string;
  info?: ListOrMap<string>;
  description?: string;
};
