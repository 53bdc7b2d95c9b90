import type { AccountMenuData, AccountMenuPerson, AccountMenuSection } from '@/api/endpoints/AccountMenuData';
import { AccountType } from '@/common/enums';

/** A person's verification counts, except in business accounts. A company's counts as long as its badge is valid. */
export const isUserVerified = ({ personalData, businessData }: AccountMenuData) =>
  (!!personalData?.isVerified && personalData.accountType !== AccountType.BUSINESS) ||
  (!!businessData?.isVerified && !businessData.isVerifiedBadgeInvalid);

export const hasBusinessSettings = ({ personalData, businessData }: AccountMenuData) =>
  !!businessData || personalData?.accountType === AccountType.PROFESSIONAL;

/** Business is the highest type: such an account can only be extended, and only if the server offers it. */
export const canChangeAccountType = (
  accountType: AccountType | undefined,
  { upgrade_text: text }: AccountMenuSection,
  person: AccountMenuPerson = {},
) => accountType !== AccountType.BUSINESS || (!!person.accountTypeData?.eligible_for_extension && !!text);
