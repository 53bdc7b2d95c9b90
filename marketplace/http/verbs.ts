/** Methods whose form is loaded by GET and sent by POST. */
const forms = new Set([
  'Help/contactSupport',
  'User/getBusinessAdPagesForm',
  'User/getBusinessHoursForm',
  'User/getBusinessInfoForm',
  'User/getBusinessPageForm',
  'User/getChangePasswordForm',
  'User/getCompanyVerificationDocumentsForm',
  'User/getCompanyVerificationInformationForm',
  'User/getEmployerInfoForm',
  'User/getResumeEditEducationForm',
  'User/getResumeEditLanguageForm',
  'User/getResumeEditPersonalInfoForm',
  'User/getResumeEditWorkExperienceForm',
  'User/imIDLoginForm',
  'User/itemRenewForm',
]);

/**
 * Methods that take POST and nothing else: User/login is refused as a GET, while
 * User/itemRenewForm, in the set above, takes both. That set is looked up first, so a name in both
 * would count as a form. Names must match exactly, with their capitals, as in Message/Reply beside
 * Message/send. A new method that is sent by POST must be entered in one of the two sets, or
 * takesVerb accepts only GET for it.
 */
const posts = new Set([
  'Analytics/pushNotificationClicked',
  'Item/reportItem',
  'Message/Reply',
  'Message/delete',
  'Message/send',
  'Notification/createToken',
  'Notification/deleteToken',
  'User/addPhoneToExistingAds',
  'User/changeAccountType',
  'User/deleteDestroyAccount',
  'User/imIDVerificationForm',
  'User/itemAddSubmit',
  'User/itemEditSubmit',
  'User/login',
  'User/postConsent',
  'User/removePhoneFromExistingAds',
  'User/saveNotificationSettings',
  'User/saveSettings',
  'User/sendDeleteAccountConfirmCode',
  'User/sendReview',
  'User/sendReviewReply',
  'User/setSavedAdNote',
  'User/setSavedSearchNote',
  'User/setSavedUserNote',
  'User/updateAddBundleParams',
  'User/uploadItemDocument',
  'User/uploadItemImage',
  'User/verify',
]);

/** Whether a method takes requests of this verb; all that isn't listed is a GET. */
export const takesVerb = (method: string, verb: string) =>
  forms.has(method) ? verb === 'GET' || verb === 'POST' : verb === (posts.has(method) ? 'POST' : 'GET');
