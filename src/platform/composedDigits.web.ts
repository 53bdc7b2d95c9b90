/**
 * Wide digits are put together under the keyboard's own eyes. Whoever writes them anew meanwhile gets them twice, so the app
 * hears of them once that is done.
 */
export function composedDigits() {
  const hold = (event: Event) => {
    const { target: field } = event;
    if (!(event instanceof InputEvent && event.isComposing && field instanceof HTMLInputElement)) return;
    if (/[０-９]/.test(field.value)) event.stopImmediatePropagation();
  };

  const tell = ({ target }: Event) => target?.dispatchEvent(new InputEvent('input', { bubbles: true }));

  document.addEventListener('input', hold, true);
  document.addEventListener('compositionend', tell);
}
