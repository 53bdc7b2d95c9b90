/*
 * Declares the screens for resumes, company verification and business pages, along with the params
 * that each takes. The param records come first and are merged into the app's shared RouteParams.
 * The same records then type the route lists, so a screen's name has to agree in both places. Each
 * entry wraps its component in lazyScreen around a dynamic import and adds options such as
 * background, title, signedIn and isForm. Titles come from a fixed key, from the params, or from
 * navigationTitle with or without an argument.
 */
import type { Id } from '@/api/replies';
import type { CompanyVerificationSource } from '@/common/enums';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

/** Where people started the verification, if not in the settings. */
type VerificationStart = { source?: CompanyVerificationSource };

/**
 * A record with "| undefined" lets its screen be opened without params. UserResumeViewScreen lacks
 * it, so callers must pass an object there, even though both of its fields are optional.
 */
type VerificationRoutes = {
  UserResumeViewScreen: { userId?: Id; title?: string };
  /**
   * onComplete is a function, which can't be serialized, so it is lost if navigation state is
   * saved and restored. The business settings open this screen with just a navigationTitle, so
   * code that reads source or onComplete must cope with their absence.
   */
  UserCompanyVerificationFormScreen: (VerificationStart & Titled & { onComplete?: () => void }) | undefined;
  UserCompanyVerificationDocumentsFormScreen: VerificationStart | undefined;
  UserCompanyVerificationSuccessScreen: { title?: string; message?: string; businessMessage?: string } | undefined;
};

/** `id` 0 stands for a new entry; `updateFct` is called after each try to save. */
type ResumeEditScreenParams = Titled & { id: Id; updateFct?: () => void };

/**
 * The edit screens share one shape, so a caller passes the entry's id and, if it needs to reload,
 * updateFct. useResumeForm reads updateFct from these params and hands it to useFormSave as
 * onEnded, apart from onSaved, which goes back.
 */
type ResumeRoutes = {
  UserResumePersonalInfoEditScreen: ResumeEditScreenParams;
  UserResumeEditScreen: undefined;
  UserResumeEducationEditScreen: ResumeEditScreenParams;
  UserResumeLanguageEditScreen: ResumeEditScreenParams;
  /**
   * There is no id here, as Omit takes it out, and the params as a whole may be left out too.
   */
  UserEmployerInfoEditScreen: Omit<ResumeEditScreenParams, 'id'> | undefined;
  UserResumeWorkExperienceEditScreen: ResumeEditScreenParams;
};

type BusinessRoutes = {
  UserBusinessScreen: undefined;
  UserBusinessStatsScreen: undefined;
  /**
   * type is the id that the chart screen sends with its query. A row of the statistics passes its
   * label both as title and as navigationTitle.
   */
  UserBusinessChartScreen: { type: Id; title?: string } & Titled;
  UserBusinessHomepageScreen: (object & Titled) | undefined;
};

type BusinessFormRoutes = {
  UserBusinessSettingsScreen: Titled | undefined;
  UserBusinessInfoScreen: Titled | undefined;
  UserBusinessPageScreen: Titled | undefined;
  UserBusinessAdPagesScreen: Titled | undefined;
  UserBusinessHoursScreen: Titled | undefined;
};

/**
 * Adds these screens to the RouteParams interface by declaration merging. The imports above make
 * this a module, so the block extends '@/routing/routeParams' instead of declaring a new module of
 * that name. An interface can't extend types that give one property incompatible types, so keep
 * each screen name in a single record.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends VerificationRoutes, ResumeRoutes, BusinessRoutes, BusinessFormRoutes {}
}

/** Screens that cover the tabs: a resume to read, and the verification of a company. */
export const verificationRoutes: RouteList<VerificationRoutes> = {
  UserResumeViewScreen: {
    component: lazyScreen(() => import('./resume/UserResumeViewScreen')),
    background: 'bgSecondary',
    // Taken from the params at the time of opening. Without a title there, the result is
    // undefined.
    title: ({ title }) => title,
  },
  UserCompanyVerificationFormScreen: {
    component: lazyScreen(() => import('./verification/UserCompanyVerificationFormScreen')),
    background: 'bgSecondary',
    title: 'company_verification',
    opening: 'bottom',
    swipe: false,
    signedIn: true,
  },
  UserCompanyVerificationDocumentsFormScreen: {
    component: lazyScreen(() => import('./verification/UserCompanyVerificationDocumentsFormScreen')),
    background: 'bgSecondary',
    title: 'company_verification',
    signedIn: true,
  },
  UserCompanyVerificationSuccessScreen: {
    component: lazyScreen(() => import('./verification/UserCompanyVerificationSuccessScreen')),
    title: ({ title }) => title,
    signedIn: true,
  },
};

/** Filling in a resume: over the tabs, and inside the account and the posting tab. */
export const resumeRoutes: RouteList<ResumeRoutes> = {
  UserResumePersonalInfoEditScreen: {
    component: lazyScreen(() => import('./resume/UserResumePersonalInfoEditScreen')),
    background: 'bgSecondary',
    title: 'personal_info',
    signedIn: true,
    isForm: true,
  },
  UserResumeEditScreen: {
    component: lazyScreen(() => import('./resume/UserResumeEditScreen')),
    background: 'bgSecondary',
    title: 'resume',
    signedIn: true,
  },
  UserResumeEducationEditScreen: {
    component: lazyScreen(() => import('./resume/UserResumeEducationEditScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    signedIn: true,
    isForm: true,
  },
  UserResumeLanguageEditScreen: {
    component: lazyScreen(() => import('./resume/UserResumeLanguageEditScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    signedIn: true,
    isForm: true,
  },
  UserEmployerInfoEditScreen: {
    component: lazyScreen(() => import('./resume/UserEmployerInfoEditScreen')),
    title: navigationTitle('employer_info'),
    signedIn: true,
    isForm: true,
  },
  UserResumeWorkExperienceEditScreen: {
    component: lazyScreen(() => import('./resume/UserResumeWorkExperienceEditScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    signedIn: true,
    isForm: true,
  },
};

/**
 * Screens that show a business rather than edit it. UserBusinessScreen links to the statistics and
 * the homepage, and a row of the statistics leads to the chart. The chart and the homepage use
 * navigationTitle() without an argument, and their openers pass the row's label as
 * navigationTitle.
 */
export const businessRoutes: RouteList<BusinessRoutes> = {
  UserBusinessScreen: {
    component: lazyScreen(() => import('./stats/UserBusinessScreen')),
    background: 'bgSecondary',
    title: 'business',
  },
  UserBusinessStatsScreen: {
    component: lazyScreen(() => import('./stats/UserBusinessStatsScreen')),
    background: 'bgSecondary',
    title: 'statistics',
  },
  UserBusinessChartScreen: {
    component: lazyScreen(() => import('./stats/UserBusinessChartScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
  },
  UserBusinessHomepageScreen: {
    component: lazyScreen(() => import('./homepage/UserBusinessHomepageScreen')),
    title: navigationTitle(),
  },
};

/** The forms of a business page, in the account tab and in the settings. */
export const businessFormRoutes: RouteList<BusinessFormRoutes> = {
  UserBusinessSettingsScreen: {
    component: lazyScreen(() => import('./settings/UserBusinessSettingsScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
  },
  UserBusinessInfoScreen: {
    component: lazyScreen(() => import('./settings/UserBusinessInfoScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    isForm: true,
  },
  UserBusinessPageScreen: {
    component: lazyScreen(() => import('./settings/UserBusinessPageScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    isForm: true,
  },
  UserBusinessAdPagesScreen: {
    component: lazyScreen(() => import('./settings/UserBusinessAdPagesScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    isForm: true,
  },
  UserBusinessHoursScreen: {
    component: lazyScreen(() => import('./settings/UserBusinessHoursScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    isForm: true,
  },
};
