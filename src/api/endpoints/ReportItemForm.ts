import type { Shape } from '@/api/fitToShape';
import type { FormErrors } from '@/api/readErrors';

export type ReportItemRow = {
  /** The key under which the answer is sent. */
  name: string;
  type: string;
  label?: string;
  /** Of a "radiogroup": label to value. */
  data?: Record<string, string | number>;
};

/** The questions of the form to report an ad, by the names of the rows. */
export type ReportItemForm = Record<string, ReportItemRow>;

export type ReportItemReply = {
  errors?: FormErrors;
  /** Thanks the person. */
  message?: string;
};

export const reportItemShape: Shape<ReportItemForm> = { '*': { data: {} } };
