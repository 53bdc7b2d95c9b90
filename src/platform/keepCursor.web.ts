import { digitsOf } from '@/common/phoneNumbers';

/**
 * Where a field writes what was typed in its own way, as phone numbers, a browser puts the cursor at the end. Whoever
 * corrects a digit finds it behind as many digits as before.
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
    // "Delete" goes on to the next digit, not to the sign before it, which comes back each time.
    const isForward = event instanceof InputEvent && event.inputType === 'deleteContentForward';
    const before = new RegExp(`^(\\D*\\d){${digits}}${isForward ? '\\D*' : ''}`).exec(field.value);
    if (before) field.setSelectionRange(before[0].length, before[0].length);
  };

  document.addEventListener('input', note, true);
  document.addEventListener('input', putBack);
}
