import { SILENCE, takeUpFocus } from './takeUpFocus.web';

const layers = new Set<HTMLElement>();
let covered = new Set<Element>();

/** All elements drawn before the layer, so beneath it. Toasts are drawn after every layer. */
function getRest(layer: Element) {
  const rest: Element[] = [];
  for (let part: Element | null = layer; part && part !== document.body; part = part.parentElement)
    for (let other = part.previousElementSibling; other; other = other.previousElementSibling) rest.push(other);
  return rest;
}

/** Computed for all layers at once: when one replaces another, what both cover must stay `inert` throughout. */
function coverAnew() {
  const next = new Set([...layers].flatMap(getRest));
  for (const part of covered) part.toggleAttribute('inert', next.has(part));
  for (const part of next) part.toggleAttribute('inert', true);
  covered = next;
}

export function coverRest(layer: HTMLElement | null) {
  if (!layer) return () => {};
  layers.add(layer);
  layer.dataset.place = 'layer';
  const { activeElement } = document;
  const dialog = layer.contains(activeElement) && activeElement?.closest('[role="dialog"]');
  if (dialog) {
    // With this label, the dialog's title is read although a field has the focus.
    dialog.setAttribute('aria-label', dialog.querySelector('h1')?.textContent ?? '');
    setTimeout(coverAnew, SILENCE);
  } else {
    coverAnew();
    takeUpFocus();
  }

  return () => {
    layers.delete(layer);
    delete layer.dataset.place;
    coverAnew();
    // After React has rendered: until then fields miss their focus event.
    setTimeout(takeUpFocus);
  };
}

/** Only phones need this: browsers have `inert`. */
export const useIsCovered = () => false;
