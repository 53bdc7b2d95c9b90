import { SILENCE, takeUpFocus } from './takeUpFocus.web';

const layers = new Set<HTMLElement>();
let covered = new Set<Element>();

/** What is drawn before a layer. Toasts come after all of them. */
function getRest(layer: Element) {
  const rest: Element[] = [];
  for (let part: Element | null = layer; part && part !== document.body; part = part.parentElement)
    for (let other = part.previousElementSibling; other; other = other.previousElementSibling) rest.push(other);
  return rest;
}

/** One layer often goes as the next comes up, so that what both cover must not come back in between. */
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
    // With the field that has taken the focus, its title is read, too.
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
    // Fields only hear of it once all is drawn.
    setTimeout(takeUpFocus);
  };
}

/** What is covered there is out of reach by itself. */
export const useIsCovered = () => false;
