/*
 * Loads a person's resume, edits it in sections through forms that the server describes, and does
 * the same for the information of an employer. Each form has a read and a post that name one
 * server method: the read brings the `FormSchema`, the post sends what was filled in. The section
 * posts and `deleteResumeItem` invalidate the 'Resume' tag that `getResume` provides, so a resume
 * on screen loads again after a change.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import { type EmployerInfoData, employerInfoShape } from './EmployerInfoData';
import { type ResumeData, resumeShape } from './ResumeData';
import { uncachedForm, type FormSchema } from './FormSchema';

/**
 * The post of a new section must pass this too; otherwise `getResume` could go on serving the
 * resume from before the change.
 */
const resume = { invalidatesTags: ['Resume'] } as const;

/**
 * The section reads spread `uncachedForm` first, so the `providesTags` written after it takes
 * precedence over one that it may hold. `setResumeEditPersonalInfoForm` takes no `id` argument,
 * unlike the other three section posts. `sendEmployerInfoForm` names no tag.
 */
export const resumeApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getResume: read<ResumeData, { userId: Id }>('User', 'getResume', {
        shape: resumeShape,
        accepts: ['empty'],
        providesTags: ['AppInit', 'Resume'],
      }),
      getResumeEditPersonalInfoForm: read<FormSchema, { id: Id }>('User', 'getResumeEditPersonalInfoForm', {
        ...uncachedForm,
        providesTags: ['AppInit'],
      }),
      setResumeEditPersonalInfoForm: post<ServerReply>('User', 'getResumeEditPersonalInfoForm', resume),
      getResumeEditWorkExperienceForm: read<FormSchema, { id: Id }>('User', 'getResumeEditWorkExperienceForm', {
        ...uncachedForm,
        providesTags: ['AppInit'],
      }),
      setResumeEditWorkExperienceForm: post<ServerReply, { id: Id }>('User', 'getResumeEditWorkExperienceForm', resume),
      getResumeEditEducationForm: read<FormSchema, { id: Id }>('User', 'getResumeEditEducationForm', {
        ...uncachedForm,
        providesTags: ['AppInit'],
      }),
      setResumeEditEducationForm: post<ServerReply, { id: Id }>('User', 'getResumeEditEducationForm', resume),
      getResumeEditLanguageForm: read<FormSchema, { id: Id }>('User', 'getResumeEditLanguageForm', {
        ...uncachedForm,
        providesTags: ['AppInit'],
      }),
      setResumeEditLanguageForm: post<ServerReply, { id: Id }>('User', 'getResumeEditLanguageForm', resume),
      deleteResumeItem: act<ServerReply, { id: Id; type: number }>('User', 'deleteResumeItem', resume),
      getEmployerInfoForm: read<FormSchema, object>('User', 'getEmployerInfoForm', uncachedForm),
      sendEmployerInfoForm: post<ServerReply & { success_message?: string }>('User', 'getEmployerInfoForm'),
      getEmployerInfo: read<EmployerInfoData, { userId: Id }>('User', 'getEmployerInfo', {
        shape: employerInfoShape,
        accepts: ['empty'],
      }),
    };
  },
});

/**
 * A resume can be loaded on mount or on demand; the information of an employer only on demand.
 */
export const {
  useGetResumeQuery,
  useLazyGetResumeQuery,
  useGetResumeEditPersonalInfoFormQuery,
  useSetResumeEditPersonalInfoFormMutation,
  useGetResumeEditWorkExperienceFormQuery,
  useSetResumeEditWorkExperienceFormMutation,
  useGetResumeEditEducationFormQuery,
  useSetResumeEditEducationFormMutation,
  useGetResumeEditLanguageFormQuery,
  useSetResumeEditLanguageFormMutation,
  useGetEmployerInfoFormQuery,
  useSendEmployerInfoFormMutation,
  useLazyGetEmployerInfoQuery,
} = resumeApi;

/**
 * Deleting needs `type` as well as `id`, and invalidates 'Resume' like the section posts.
 */
export const useLazyDeleteResumeItemQuery = asLazyQuery(resumeApi.endpoints.deleteResumeItem.useMutation);
