/*
 * Connects the contact list to the form: the stored keys are turned into texts, because
 * `ContactListBox` compares them with object keys, and new ticks replace the whole value.
 */
import type { AdContact } from '@/api/endpoints/ItemAddInfo';
import { useAdForm, useFormValue } from '../AdFormContext';
import type { RowProps } from '../RowProps';
import { ContactListBox } from './ContactListBox';

export function ContactsRow({ attribute: { name, data } }: RowProps) {
  const form = useAdForm();
  const value = useFormValue(name);

  return (
    <ContactListBox
      options={(data ?? {}) as Record<string, AdContact>}
      selectedOptions={Array.isArray(value) ? value.map(String) : []}
      selectValue={(keys) => form.setValues({ [name]: keys })}
    />
  );
}
