import type { Shape } from '@/api/makeSound';
import type { Id } from '@/api/replies';
import type { BusinessVerificationStatus, ImIDVerificationStatus } from '@/common/enums';

/** A row of the profile settings: a value to change, a way on, or a state of a verification. */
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
  /** Rows that stand in this one's place. */
  data?: UserSettingsRow[];
};

/** Its rows come as a list or by their keys, which count as well as their order. */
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
