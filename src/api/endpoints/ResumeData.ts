import type { Id } from '@/api/replies';

/** The server sends a list, or a record whose values count. */
export type ListOrMap<Value> = Value[] | Record<string, Value>;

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
  info1?: ListOrMap<string>;
  info2?: ListOrMap<string>;
  about?: string;
  jobs?: ListOrMap<ResumeJobEntry>;
  education?: ListOrMap<ResumeEducationEntry>;
  languages?: ListOrMap<ResumeLanguageEntry>;
};
