/*
 * Reads a person's contacts and carries the requests that change them: confirming a phone number,
 * saving another contact, deleting one, changing the email address. Endpoints that pass `contacts`
 * invalidate the tag that `getContacts` provides, so a mounted list loads again after them. The
 * hooks leave in two groups: those that RTK Query generates, and those that `asLazyQuery` makes
 * from mutations.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import { type ContactDetails, contactDetailsShape, type ContactsData, contactsShape } from './ContactsData';

/**
 * `confirmPhoneCode`, `deleteContact` and `saveOtherContactInfo` pass this.
 * `addConfirmPhoneNumber` names no tag; the code that follows it does.
 */
const contacts = { invalidatesTags: ['Contacts'] } as const;

/**
 * Literal types fix part of the input: `changeEmailVerifyCode` takes `mode: 1` alone and
 * `changeEmailSendCode` also demands `resend: true`, whereas the variant with a password takes any
 * number as `mode`.
 */
const contactsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getContacts: read<ContactsData>('User', 'getContacts', {
        shape: contactsShape,
        accepts: ['empty'],
        providesTags: ['UserData', 'Contacts'],
      }),
      /** The reply isn't used. */
      getPendingVerificationPhone: read<object, { fixedInput: string; phoneInput: string }>(
        'User',
        'getPendingVerificationPhone',
      ),
      addConfirmPhoneNumber: act<ServerReply, { number: string; prefix: string }>('User', 'addConfirmPhoneNumber'),
      confirmPhoneCode: act<ServerReply, { code: string }>('User', 'confirmPhoneCode', contacts),
      deleteContact: act<ServerReply, { id: Id }>('User', 'deleteContact', contacts),
      saveOtherContactInfo: act<ServerReply, { type: string; contact: string }>(
        'User',
        'saveOtherContactInfo',
        contacts,
      ),
      changeEmailSendCodeWithPassword: act<ServerReply, { email: string; password: string; mode: number }>(
        'User',
        'changeEmailSendCodeWithPassword',
      ),
      changeEmailVerifyCode: act<ServerReply, { code: string; mode: 1 }>('User', 'changeEmailVerifyCode'),

      // Still to be confirmed: the server's names for these four methods.
      getContactDetails: read<ContactDetails, { contactId: Id }>('User', 'getContactDetails', {
        shape: contactDetailsShape,
        accepts: ['refusal'],
      }),
      addPhoneToExistingAds: post<ServerReply, { contactId: Id }>('User', 'addPhoneToExistingAds'),
      removePhoneFromExistingAds: post<ServerReply, { contactId: Id }>('User', 'removePhoneFromExistingAds'),
      changeEmailSendCode: act<ServerReply, { email: string; mode: 1; resend: true }>('User', 'changeEmailSendCode'),
    };
  },
});

/**
 * `contactsApi` isn't exported, so a new endpoint needs its hook added here or, if it is made with
 * `act`, below.
 */
export const {
  useGetContactsQuery,
  useGetPendingVerificationPhoneQuery,
  useLazyGetContactDetailsQuery,
  useAddPhoneToExistingAdsMutation,
  useRemovePhoneFromExistingAdsMutation,
} = contactsApi;

/**
 * Endpoints made with `act` are mutations and have a `useMutation` hook. It is passed through
 * `asLazyQuery` and exported under the name that a lazy query would have.
 */
export const useLazyAddConfirmPhoneNumberQuery = asLazyQuery(contactsApi.endpoints.addConfirmPhoneNumber.useMutation);
export const useLazyConfirmPhoneCodeQuery = asLazyQuery(contactsApi.endpoints.confirmPhoneCode.useMutation);
export const useLazyDeleteContactQuery = asLazyQuery(contactsApi.endpoints.deleteContact.useMutation);
export const useLazySaveOtherContactInfoQuery = asLazyQuery(contactsApi.endpoints.saveOtherContactInfo.useMutation);
export const useLazyChangeEmailSendCodeWithPasswordQuery = asLazyQuery(
  contactsApi.endpoints.changeEmailSendCodeWithPassword.useMutation,
);
export const useLazyChangeEmailVerifyCodeQuery = asLazyQuery(contactsApi.endpoints.changeEmailVerifyCode.useMutation);
export const useLazyChangeEmailSendCodeQuery = asLazyQuery(contactsApi.endpoints.changeEmailSendCode.useMutation);
