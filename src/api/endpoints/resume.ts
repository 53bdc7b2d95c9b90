import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import { askedAnew, type FormSchema } from './FormSchema';

export const resumeApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getResume: read<ServerReply, { userId: Id }>('User', 'getResume', {
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
      getResumeEditPersonalInfoForm: read<FormSchema, { id: Id }>('User', 'getResumeEditPersonalInfoForm', {
        ...askedAnew,
        providesTags: ['AppInit'],
      }),
      setResumeEditPersonalInfoForm: post<ServerReply>('User', 'getResumeEditPersonalInfoForm'),
      getResumeEditWorkExperienceForm: read<FormSchema, { id: Id }>('User', 'getResumeEditWorkExperienceForm', {
        ...askedAnew,
        providesTags: ['AppInit'],
      }),
      setResumeEditWorkExperienceForm: post<ServerReply, { id: Id }>('User', 'getResumeEditWorkExperienceForm'),
      getResumeEditEducationForm: read<FormSchema, { id: Id }>('User', 'getResumeEditEducationForm', {
        ...askedAnew,
        providesTags: ['AppInit'],
      }),
      setResumeEditEducationForm: post<ServerReply, { id: Id }>('User', 'getResumeEditEducationForm'),
      getResumeEditLanguageForm: read<FormSchema, { id: Id }>('User', 'getResumeEditLanguageForm', {
        ...askedAnew,
        providesTags: ['AppInit'],
      }),
      setResumeEditLanguageForm: post<ServerReply, { id: Id }>('User', 'getResumeEditLanguageForm'),
      deleteResumeItem: act<ServerReply, { id: Id; type: string }>('User', 'deleteResumeItem'),
      getEmployerInfoForm: read<FormSchema, object>('User', 'getEmployerInfoForm', askedAnew),
      sendEmployerInfoForm: post<ServerReply>('User', 'getEmployerInfoForm'),
      getEmployerInfo: read<ServerReply, { userId: Id }>('User', 'getEmployerInfo', { accepts: ['empty'] }),
    };
  },
});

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

export const useLazyDeleteResumeItemQuery = asLazyQuery(resumeApi.endpoints.deleteResumeItem.useMutation);
