type Listener = { handler: () => boolean; isOnTop: boolean };

const listeners = new Set<Listener>();

/** A browser has no hardware back: the Escape key plays it, also from a text field, which keeps its keys to itself. */
function press(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  const inOrder = [...listeners].reverse().sort((a, b) => Number(b.isOnTop) - Number(a.isOnTop));
  if (inOrder.some(({ handler }) => handler())) event.preventDefault();
}

export function addBackListener(handler: () => boolean, isOnTop = false) {
  const listener = { handler, isOnTop };
  if (!listeners.size) window.addEventListener('keydown', press, true);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) window.removeEventListener('keydown', press, true);
  };
}
