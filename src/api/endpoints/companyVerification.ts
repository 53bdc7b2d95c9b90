import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { ServerReply } from '@/api/replies';

export const companyVerificationApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getCompanyVerificationBottomSheet: read<ServerReply, object>('User', 'getCompanyVerificationBottomSheet'),
      getCompanyVerificationInformationForm: read<ServerReply>('User', 'getCompanyVerificationInformationForm'),
      setCompanyVerificationInformationForm: post<ServerReply, { source?: string }>(
        'User',
        'getCompanyVerificationInformationForm',
      ),
      getCompanyVerificationDocumentsForm: read<ServerReply>('User', 'getCompanyVerificationDocumentsForm'),
      setCompanyVerificationDocumentsForm: post<ServerReply, { source?: string }>(
        'User',
        'getCompanyVerificationDocumentsForm',
      ),
    };
  },
});

export const {
  useLazyGetCompanyVerificationBottomSheetQuery,
  useGetCompanyVerificationInformationFormQuery,
  useSetCompanyVerificationInformationFormMutation,
  useGetCompanyVerificationDocumentsFormQuery,
  useSetCompanyVerificationDocumentsFormMutation,
} = companyVerificationApi;
