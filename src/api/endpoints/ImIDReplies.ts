import type { Shape } from '@/api/fitToShape';
import type { CountryOption } from '@/common/CountryOption';
import type { ImIDResult } from '@/common/enums';
import { type SessionData, sessionShape } from './SessionData';

export type ImIDLoginForm = { formData?: { 0?: { phone?: { data?: CountryOption[] } } } };

/** The reply to a submitted phone number: a request that the user still has to confirm, or the final result. */
export type ImIDFormReply = {
  formData?: {
    message?: string;
    authResult?: ImIDResult;
    /** Identifies the pending request. */
    correlationId?: string;
    errors?: { phone?: { label?: string; message?: string } };
  };
};

export type ImIDResultReply = {
  ready?: boolean;
  authResult?: ImIDResult;
  needsConsentModal?: boolean;
  /** The person, with the session's token. */
  user?: Partial<SessionData>;
  resultLabel?: string;
  authResultLabel?: string;
};

export type ImIDConsentReply = { error?: unknown; message?: unknown; user?: Partial<SessionData> };

export const imIDResultShape: Shape<ImIDResultReply> = { user: sessionShape };
