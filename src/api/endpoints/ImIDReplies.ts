import type { Shape } from '@/api/fitToShape';
import type { CountryOption } from '@/common/CountryOption';
import type { ImIDResult } from '@/common/enums';
import { type SessionData, sessionShape } from './SessionData';

export type ImIDLoginForm = { formData?: { 0?: { phone?: { data?: CountryOption[] } } } };

/** What became of a submitted number: a request that the person confirms on the phone, or an outcome at once. */
export type ImIDFormReply = {
  formData?: {
    message?: string;
    authResult?: ImIDResult;
    /** Names the request under way. */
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
