/*
 * Turns the answers of a report into form data, after four fixed fields that go with each report.
 */
import type { Id } from '@/api/replies';
import type { ListBoxValue } from '@/frames/listBox/listBoxRows';

/** Leaves out choices that people have taken back. */
export function getReportBody(itemId: Id, values: Record<string, ListBoxValue | null>) {
  const body = new FormData();
  body.append('_form_confirm', '0');
  body.append('id', String(itemId));
  body.append('form0_form_visited', '1');
  body.append('_form_action', 'Send');
  // Only null is skipped; an emptied text field is still sent, as an empty string.
  for (const [name, value] of Object.entries(values)) if (value !== null) body.append(name, String(value));
  return body;
}
