import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { BusinessVerificationStatus, ImIDVerificationStatus } from '@/common/enums';

/** A row of the profile settings: a value to change, a link to another screen, or the state of a verification. */
export type UserSettingsRow = {
  /** The key of the row's value. */
  name: string;
  type: string;
  title?: string;
  value?: unknown;
  /** A value with a label of its own, such as a place. */
  valueLabel?: string | null;
  maxlength?: number;
  canEdit?: boolean | number;
  /** A text, or how far a company is with its verification. */
  info?: string | { status?: BusinessVerificationStatus; rejection_reasons?: string[] };
  subtitle?: string;
  buttonType?: ImIDVerificationStatus;
  avatarUrl?: string;
  /** Rows to show instead of this one. */
  data?: UserSettingsRow[];
};

/** Its rows come as a list or as a record. */
export type UserSettingsSection = { title?: string; data?: UserSettingsRow[] | Record<Id, UserSettingsRow> };

export type UserSettingsData = {
  screen_title?: string;
  avatar?: UserSettingsSection;
  profile?: UserSettingsSection;
  imid_verification?: UserSettingsSection;
  [member: string]: UserSettingsSection | string | undefined;
};

const sectionShape: Shape<UserSettingsSection> = { data: 'either' };

export const userSettingsShape: Shape<UserSettingsData> = {
  screen_title: 'text',
  avatar: sectionShape,
  profile: sectionShape,
  imid_verification: sectionShape,
  '*': 'any',
};
