import type { AccountMenuData, AccountMenuPerson, AccountMenuSection } from '@/api/endpoints/AccountMenuData';
import { AccountType } from '@/common/enums';

/** A person's verification counts except in business accounts, a company's as long as its badge is valid. */
export const isUserVerified = ({ personalData, businessData }: AccountMenuData) =>
  (!!personalData?.isVerified && personalData.accountType !== AccountType.BUSINESS) ||
  (!!businessData?.isVerified && !businessData.isVerifiedBadgeInvalid);

export const hasBusinessSettings = ({ personalData, businessData }: AccountMenuData) =>
  !!businessData || personalData?.accountType === AccountType.PROFESSIONAL;

/** Business accounts have the highest type: they can only take an extension that the server offers. */
export const canChangeAccountType = (
  accountType: AccountType | undefined,
  { upgrade_text: text }: AccountMenuSection,
  person: AccountMenuPerson = {},
) => accountType !== AccountType.BUSINESS || (!!person.accountTypeData?.eligible_for_extension && !!text);
