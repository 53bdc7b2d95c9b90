import { digitsOf } from '@/common/phoneNumbers';

/**
 * When a field reformats its text, such as a phone number, browsers move the cursor to the end. This puts it back
 * behind the same number of digits.
 */
export function keepCursor() {
  let typed = '';
  let place = 0;

  const note = ({ target }: Event) => {
    if (!(target instanceof HTMLInputElement)) return;
    typed = target.value;
    place = target.selectionStart ?? typed.length;
  };

  const putBack = (event: Event) => {
    const { target: field } = event;
    if (!(field instanceof HTMLInputElement) || field.value === typed || place === typed.length) return;
    const digits = digitsOf(typed.slice(0, place)).length;
    // After Delete, the cursor also skips the separator: the field puts that back, so people would get no further.
    const isForward = event instanceof InputEvent && event.inputType === 'deleteContentForward';
    const before = new RegExp(`^(\\D*\\d){${digits}}${isForward ? '\\D*' : ''}`).exec(field.value);
    if (before) field.setSelectionRange(before[0].length, before[0].length);
  };

  document.addEventListener('input', note, true);
  document.addEventListener('input', putBack);
}
