/**
 * Japanese and Chinese keyboards compose full-width digits («１２»), which the app's fields turn into plain ones. If
 * a field did so during the composition, they would be entered twice. So the app only gets the `input` event after it.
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
