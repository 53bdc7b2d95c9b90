import { ResumeItemType } from '@/common/enums';

/** The edit screen and the texts for each type of entry. */
export const resumeItems = {
  [ResumeItemType.Job]: {
    route: 'UserResumeWorkExperienceEditScreen',
    title: 'work_experience',
    addition: 'add_work_experience',
    question: 'remove_resume_job_info',
  },
  [ResumeItemType.Education]: {
    route: 'UserResumeEducationEditScreen',
    title: 'education',
    addition: 'add_education',
    question: 'remove_resume_school_info',
  },
  [ResumeItemType.Language]: {
    route: 'UserResumeLanguageEditScreen',
    title: 'languages',
    addition: 'add_language',
    question: 'remove_resume_language_info',
  },
} as const;
