type Layer = {
  element: Element;
  /** What had the focus before it opened, and gets it back. */
  opener: Element | null;
  /** Unlike the spinner, which nobody closes. */
  isAnswered?: true;
};

const layers = new Set<Layer>();
let covered = new Set<Element>();

let lastFocused: Element | null = null;
let usesKeys = false;

/** A field that sends its form has lost the focus by the time the answer comes up. */
export function watchFocus() {
  document.addEventListener('focusin', ({ target }) => (lastFocused = target as Element));
  const noteKey = () => {
    usesKeys = true;
    for (const layer of layers) layer.isAnswered = true;
  };
  document.addEventListener('keydown', noteKey, true);
  document.addEventListener('pointerdown', () => (usesKeys = false), true);
}

/** What is drawn before a layer. Toasts come after all of them. */
function getRest(layer: Element) {
  const rest: Element[] = [];
  for (let part: Element | null = layer; part && part !== document.body; part = part.parentElement)
    for (let other = part.previousElementSibling; other; other = other.previousElementSibling) rest.push(other);
  return rest;
}

/** One layer often goes as the next comes up, so that what both cover must not come back in between. */
function coverAnew() {
  const next = new Set([...layers].flatMap(({ element }) => getRest(element)));
  for (const part of covered) part.toggleAttribute('inert', next.has(part));
  for (const part of next) part.toggleAttribute('inert', true);
  covered = next;
}

export function coverRest(element: Element | null) {
  if (!element) return () => {};
  const layer: Layer = { element, opener: lastFocused };
  layers.add(layer);
  coverAnew();

  return () => {
    layers.delete(layer);
    coverAnew();
    for (const other of layers) if (element.contains(other.opener)) other.opener = layer.opener;
    // Fields only hear of it once all is drawn. With a finger it would bring up the keyboard.
    setTimeout(() => {
      const { opener, isAnswered } = layer;
      if (!usesKeys || document.activeElement !== document.body || !(opener instanceof HTMLElement)) return;
      // With the focus, a field takes back what was just said of its text.
      if (isAnswered || !opener.matches('input, textarea')) opener.focus({ preventScroll: true });
    });
  };
}
