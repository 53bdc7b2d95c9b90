/*
 * Describes a resume: single texts beside lists of jobs, education and languages. `resumeShape`
 * has an entry for each of the five lists and none for the plain texts, so the type and the shape
 * have to change together when a list is added.
 */
import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

export type ResumeJobEntry = {
  id: Id;
  job_title?: string;
  company_name?: string;
  date?: string;
  description?: string;
};
export type ResumeEducationEntry = {
  id: Id;
  degree?: string;
  school_name?: string;
  date?: string;
  description?: string;
};
export type ResumeLanguageEntry = { id: Id; title?: string; level?: string };

export type ResumeData = {
  info?: string;
  photo?: string;
  /** Empty until the owner has filled in the personal part. */
  name?: string;
  location?: string;
  info1?: string[];
  info2?: string[];
  about?: string;
  jobs?: ResumeJobEntry[];
  education?: ResumeEducationEntry[];
  languages?: ResumeLanguageEntry[];
};

export const resumeShape: Shape<ResumeData> = { info1: [], info2: [], jobs: [{}], education: [{}], languages: [{}] };
