type Listener = { handler: () => boolean; isOnTop: boolean };

const listeners = new Set<Listener>();

/** In browsers, their own Back and the Escape key stand in for hardware back. Returns whether a handler took it. */
export const pressBack = () =>
  [...listeners]
    .reverse()
    .sort((a, b) => Number(b.isOnTop) - Number(a.isOnTop))
    .some(({ handler }) => handler());

/** Listens in the capture phase, as text fields keep their key events from bubbling. */
function hearEscape(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.isComposing && pressBack()) event.preventDefault();
}

export function addBackListener(handler: () => boolean, isOnTop = false) {
  const listener = { handler, isOnTop };
  if (!listeners.size) window.addEventListener('keydown', hearEscape, true);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) window.removeEventListener('keydown', hearEscape, true);
  };
}
