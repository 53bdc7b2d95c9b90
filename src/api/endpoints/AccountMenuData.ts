import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { AccountType } from '@/common/enums';
import { type VerificationStatusData, verificationStatusShape } from './VerificationStatusData';

export type AccountMenuRow = { key: string; title?: string; badge?: number | string };

/** A card of the menu. Some keys have a look of their own. */
export type AccountMenuSection = {
  key: string;
  label?: string;
  title?: string;
  options?: AccountMenuRow[];
  /** Only in the card "rating": the link to the reviews. */
  action_button?: string;
  /** Only in the card "account_type": the label of the button that changes the type. */
  upgrade_text?: string;
  /** Only in the card "account_type": businesses see the button, too. */
  eligible_for_extension?: boolean;
};

export type AccountMenuPerson = {
  id?: Id;
  name?: string;
  avatar?: string;
  rating?: number | string;
  isVerified?: boolean;
  accountType?: AccountType;
  accountTypeData?: AccountMenuSection;
  unreadNotificationsCount?: number;
  verification_status?: VerificationStatusData;
};

export type AccountMenuBusiness = {
  name?: string;
  logo?: string;
  isVerified?: boolean;
  /** The company's verification is no longer valid. */
  isVerifiedBadgeInvalid?: boolean;
};

/** The menu of the account tab, whose cards and rows the server chooses. */
export type AccountMenuData = {
  personalData?: AccountMenuPerson;
  businessData?: AccountMenuBusiness;
  /** The title of the screen to choose an account type. */
  businessSettingsTitle?: string;
  accountData?: AccountMenuSection[];
};

const sectionShape: Shape<AccountMenuSection> = { options: [{}] };

export const accountMenuShape: Shape<AccountMenuData> = {
  personalData: { accountTypeData: sectionShape, verification_status: verificationStatusShape },
  businessData: {},
  accountData: [sectionShape],
};
