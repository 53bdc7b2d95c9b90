import type { FormRow } from './FormSchema';

/** The form for a first message: its labels by the names of the rows. */
export type SendMessageForm = {
  0?: Partial<Record<'your_name' | 'your_message' | 'attach_my_resume', Pick<FormRow, 'label'>>>;
  /** For people without a resume. */
  resume?: { info?: string; button?: string };
};

export type SendMessageReply = { errors?: unknown; message?: string };
