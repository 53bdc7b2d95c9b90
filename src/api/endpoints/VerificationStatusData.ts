import type { Shape } from '@/api/fitToShape';

export type VerificationEntry = { description?: string; icon?: string; icon_dark?: string };

/** How a person or a business has proved who they are. */
export type VerificationStatusData = {
  label?: string;
  imid_verification_status?: VerificationEntry;
  persona_verification_status?: VerificationEntry;
  isVerified?: boolean;
};

export const verificationStatusShape: Shape<VerificationStatusData> = {
  imid_verification_status: {},
  persona_verification_status: {},
};
