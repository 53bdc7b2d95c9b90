/**
 * Japanese and Chinese keyboards compose full-width digits («１２»), which the app's fields turn into plain ones. Done
 * while they are being composed, that would enter them twice, so the app is told of them once they are complete.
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
