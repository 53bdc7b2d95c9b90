/*
 * Registers the requests that take a company through verification: a bottom sheet to read, then an
 * information form and a documents form. Each form is a pair of endpoints, a read and a post, that
 * name the same server method, so the `set` endpoints also send to a method whose name begins with
 * `get`.
 */
import { api } from '@/api/api';
import { rows } from '@/api/endpointKinds';
import type { ServerReply } from '@/api/replies';
import { type BenefitInformationData, benefitInformationShape } from './BenefitInformationData';
import { uncachedForm, type FormSchema } from './FormSchema';

/** The reply to the documents; its texts say what happens next. */
type SubmittedReply = ServerReply & { title?: string; message?: string; business_message?: string };

/**
 * Both form posts pass these tags, so cached replies tagged 'Business' or 'AccountMenu' become
 * outdated after either one. Without `as const` the tags would widen to `string[]`.
 */
const company = { invalidatesTags: ['Business', 'AccountMenu'] } as const;

export const companyVerificationApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getCompanyVerificationBottomSheet: read<BenefitInformationData, object>(
        'User',
        'getCompanyVerificationBottomSheet',
        { shape: benefitInformationShape },
      ),
      getCompanyVerificationInformationForm: read<FormSchema>(
        'User',
        'getCompanyVerificationInformationForm',
        uncachedForm,
      ),
      setCompanyVerificationInformationForm: post<ServerReply, { source?: string }>(
        'User',
        'getCompanyVerificationInformationForm',
        company,
      ),
      getCompanyVerificationDocumentsForm: read<FormSchema>(
        'User',
        'getCompanyVerificationDocumentsForm',
        uncachedForm,
      ),
      setCompanyVerificationDocumentsForm: post<SubmittedReply, { source?: string }>(
        'User',
        'getCompanyVerificationDocumentsForm',
        company,
      ),
    };
  },
});

/**
 * The form queries run when a component mounts, while the bottom sheet waits for its trigger.
 */
export const {
  useLazyGetCompanyVerificationBottomSheetQuery,
  useGetCompanyVerificationInformationFormQuery,
  useSetCompanyVerificationInformationFormMutation,
  useGetCompanyVerificationDocumentsFormQuery,
  useSetCompanyVerificationDocumentsFormMutation,
} = companyVerificationApi;
