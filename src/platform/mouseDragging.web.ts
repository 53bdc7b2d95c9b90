/** A hand that presses moves by less. */
const DRAG_START = 8;
/** A photo moved by this part of its width gives way to the next. */
const TURN = 0.2;

const isField = (target: EventTarget | null) => target instanceof Element && !!target.closest('input, textarea');

const isRow = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

/** What follows the hand by itself, as sheets and swiped rows, keeps the browser from doing so. */
const isDraggable = (element: Element) => /none|pan/.test(getComputedStyle(element).touchAction);

function findAround(target: EventTarget | null, fits: (element: Element) => boolean) {
  for (let element = target; element instanceof Element; element = element.parentElement)
    if (element instanceof HTMLElement && fits(element)) return element;
  return undefined;
}

/** Brings a row of whole pages to one: the browser holds it there itself, but only where it scrolls. */
function settle(row: HTMLElement, from: number) {
  const moved = (row.scrollLeft - from) / row.clientWidth;
  const pages = Math.abs(moved) < TURN ? 0 : Math.sign(moved) * Math.ceil(Math.abs(moved) - TURN);
  const left = (Math.round(from / row.clientWidth) + pages) * row.clientWidth - row.scrollLeft;
  const release = () => row.style.removeProperty('scroll-snap-type');
  if (Math.abs(left) < 1) return release();
  row.addEventListener('scrollend', release, { once: true });
  row.scrollBy({ left, behavior: 'smooth' });
}

function grab(row: HTMLElement) {
  const from = row.scrollLeft;
  // Its own style says so while it still comes to rest from the last time.
  const hasPages = !!row.style.scrollSnapType || getComputedStyle(row).scrollSnapType !== 'none';
  return {
    move: (distance: number) => {
      if (hasPages) row.style.setProperty('scroll-snap-type', 'none');
      row.scrollLeft = from + distance;
    },
    letGo: () => hasPages && settle(row, from),
  };
}

/** Where something was dragged, letting go is no press on it. The click, if there is one, comes at once. */
function ignoreClick() {
  const ignore = (event: Event) => event.stopImmediatePropagation();
  addEventListener('click', ignore, { capture: true, once: true });
  setTimeout(() => removeEventListener('click', ignore, true));
}

function followPress({ pointerType, button, target, clientX: startX, clientY: startY }: PointerEvent) {
  if (pointerType !== 'mouse' || button !== 0 || isField(target)) return;
  const found = findAround(target, isRow);
  // All else is pressed, also by a hand that still moves.
  if (!found && !findAround(target, isDraggable)) return;
  const row = found && grab(found);
  const listening = new AbortController();
  const { signal } = listening;
  let isDrag = false;

  const end = () => {
    listening.abort();
    if (!isDrag) return;
    row?.letGo();
    ignoreClick();
  };
  const move = ({ clientX, clientY, buttons }: PointerEvent) => {
    if (!buttons) return end();
    isDrag ||= Math.hypot(clientX - startX, clientY - startY) >= DRAG_START;
    if (isDrag) row?.move(startX - clientX);
  };
  addEventListener('pointermove', move, { signal });
  addEventListener('pointerup', end, { signal });
  addEventListener('pointercancel', end, { signal });
  if (row) addEventListener('selectstart', (event) => event.preventDefault(), { signal });
}

/** Few mice have a sideways wheel: a pressed one moves a row of photos, stories or chips as a finger does. */
export function letMouseDragRows() {
  addEventListener('pointerdown', followPress, true);
  // The browser would carry a picture off to drop it elsewhere.
  addEventListener('dragstart', (event) => {
    if (event.target instanceof HTMLImageElement) event.preventDefault();
  });
}
