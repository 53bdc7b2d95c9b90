type Listener = { handler: () => boolean };

const listeners = new Set<Listener>();

/** A browser has no hardware back: the Escape key plays it. */
function press(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
  if ([...listeners].reverse().some(({ handler }) => handler())) event.preventDefault();
}

export function addBackListener(handler: () => boolean) {
  const listener = { handler };
  if (!listeners.size) window.addEventListener('keydown', press);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) window.removeEventListener('keydown', press);
  };
}
