import type { AccountMenuData, AccountMenuPerson, AccountMenuSection } from '@/api/endpoints/AccountMenuData';
import { AccountType } from '@/common/enums';

/** The person's own proof counts for private accounts, the company's while its badge stands. */
export const isUserVerified = ({ personalData, businessData }: AccountMenuData) =>
  (!!personalData?.isVerified && personalData.accountType !== AccountType.BUSINESS) ||
  (!!businessData?.isVerified && !businessData.isVerifiedBadgeInvalid);

/** Whether the settings of the account are those of a business. */
export const hasBusinessSettings = ({ personalData, businessData }: AccountMenuData) =>
  !!businessData || personalData?.accountType === AccountType.PROFESSIONAL;

/** Businesses have reached the last type, unless they are offered an extension. */
export const canChangeAccountType = (
  accountType: AccountType | undefined,
  { upgrade_text: text }: AccountMenuSection,
  person: AccountMenuPerson = {},
) => accountType !== AccountType.BUSINESS || (!!person.accountTypeData?.eligible_for_extension && !!text);
