import { lazy } from 'react';
import type { Id } from '@/api/replies';
import type { CompanyVerificationSource } from '@/common/enums';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

/** Where a company's verification was begun, unless in the settings. */
type VerificationStart = { source?: CompanyVerificationSource };

type VerificationRoutes = {
  UserResumeViewScreen: { userId?: Id; title?: string };
  UserCompanyVerificationFormScreen: (VerificationStart & Titled & { onComplete?: () => void }) | undefined;
  UserCompanyVerificationDocumentsFormScreen: VerificationStart | undefined;
  UserCompanyVerificationSuccessScreen: { title?: string; message?: string; businessMessage?: string } | undefined;
};

/** `id` 0 stands for a new entry; `updateFct` is called after each try to save. */
type ResumeEditScreenParams = Titled & { id: Id; updateFct?: () => void };

type ResumeRoutes = {
  UserResumePersonalInfoEditScreen: ResumeEditScreenParams;
  UserResumeEditScreen: undefined;
  UserResumeEducationEditScreen: ResumeEditScreenParams;
  UserResumeLanguageEditScreen: ResumeEditScreenParams;
  UserEmployerInfoEditScreen: Omit<ResumeEditScreenParams, 'id'> | undefined;
  UserResumeWorkExperienceEditScreen: ResumeEditScreenParams;
};

type BusinessRoutes = {
  UserBusinessScreen: undefined;
  UserBusinessStatsScreen: undefined;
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

declare module '@/routing/routeParams' {
  interface RouteParams extends VerificationRoutes, ResumeRoutes, BusinessRoutes, BusinessFormRoutes {}
}

/** A resume to read and the verification of a company, which cover the tabs. */
export const verificationRoutes: RouteList<VerificationRoutes> = {
  UserResumeViewScreen: { component: lazy(() => import('./resume/UserResumeViewScreen')), title: ({ title }) => title },
  UserCompanyVerificationFormScreen: {
    component: lazy(() => import('./verification/UserCompanyVerificationFormScreen')),
    title: 'company_verification',
    opening: 'bottom',
    swipe: false,
    signedIn: true,
  },
  UserCompanyVerificationDocumentsFormScreen: {
    component: lazy(() => import('./verification/UserCompanyVerificationDocumentsFormScreen')),
    title: 'company_verification',
    signedIn: true,
  },
  UserCompanyVerificationSuccessScreen: {
    component: lazy(() => import('./verification/UserCompanyVerificationSuccessScreen')),
    title: ({ title }) => title,
    signedIn: true,
  },
};

/** Filling in a resume: over the tabs, and inside the account and the posting tab. */
export const resumeRoutes: RouteList<ResumeRoutes> = {
  UserResumePersonalInfoEditScreen: {
    component: lazy(() => import('./resume/UserResumePersonalInfoEditScreen')),
    title: 'personal_info',
    signedIn: true,
  },
  UserResumeEditScreen: {
    component: lazy(() => import('./resume/UserResumeEditScreen')),
    title: 'resume',
    signedIn: true,
  },
  UserResumeEducationEditScreen: {
    component: lazy(() => import('./resume/UserResumeEducationEditScreen')),
    title: navigationTitle(),
    signedIn: true,
  },
  UserResumeLanguageEditScreen: {
    component: lazy(() => import('./resume/UserResumeLanguageEditScreen')),
    title: navigationTitle(),
    signedIn: true,
  },
  UserEmployerInfoEditScreen: {
    component: lazy(() => import('./resume/UserEmployerInfoEditScreen')),
    title: navigationTitle('employer_info'),
    signedIn: true,
  },
  UserResumeWorkExperienceEditScreen: {
    component: lazy(() => import('./resume/UserResumeWorkExperienceEditScreen')),
    title: navigationTitle(),
    signedIn: true,
  },
};

export const businessRoutes: RouteList<BusinessRoutes> = {
  UserBusinessScreen: { component: lazy(() => import('./stats/UserBusinessScreen')), title: 'business' },
  UserBusinessStatsScreen: { component: lazy(() => import('./stats/UserBusinessStatsScreen')), title: 'statistics' },
  UserBusinessChartScreen: {
    component: lazy(() => import('./stats/UserBusinessChartScreen')),
    title: navigationTitle(),
  },
  UserBusinessHomepageScreen: {
    component: lazy(() => import('./homepage/UserBusinessHomepageScreen')),
    title: navigationTitle(),
  },
};

/** The forms of a business page, in the account tab and in the settings. */
export const businessFormRoutes: RouteList<BusinessFormRoutes> = {
  UserBusinessSettingsScreen: {
    component: lazy(() => import('./settings/UserBusinessSettingsScreen')),
    title: navigationTitle(),
  },
  UserBusinessInfoScreen: {
    component: lazy(() => import('./settings/UserBusinessInfoScreen')),
    title: navigationTitle(),
  },
  UserBusinessPageScreen: {
    component: lazy(() => import('./settings/UserBusinessPageScreen')),
    title: navigationTitle(),
  },
  UserBusinessAdPagesScreen: {
    component: lazy(() => import('./settings/UserBusinessAdPagesScreen')),
    title: navigationTitle(),
  },
  UserBusinessHoursScreen: {
    component: lazy(() => import('./settings/UserBusinessHoursScreen')),
    title: navigationTitle(),
  },
};
