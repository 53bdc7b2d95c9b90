/** In pixels: a click moves the mouse by less. */
const DRAG_START = 8;
/** Dragged by more than this part of its width, a photo gives way to the next. */
const TURN = 0.2;

const isField = (target: EventTarget | null) => target instanceof Element && !!target.closest('input, textarea');

const isRow = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

/** Sheets and swiped rows follow the mouse by themselves; their `touch-action` says so. */
const isDraggable = (element: Element) => /none|pan/.test(getComputedStyle(element).touchAction);

function findAround(target: EventTarget | null, fits: (element: Element) => boolean) {
  for (let element = target; element instanceof Element; element = element.parentElement)
    if (element instanceof HTMLElement && fits(element)) return element;
  return undefined;
}

/** Scrolls to a whole page after a drag, and then leaves the row to the browser's own snapping again. */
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
  // While the last drag still settles, the inline `scroll-snap-type` is "none".
  const hasPages = !!row.style.scrollSnapType || getComputedStyle(row).scrollSnapType !== 'none';
  return {
    move: (distance: number) => {
      if (hasPages) row.style.setProperty('scroll-snap-type', 'none');
      row.scrollLeft = from + distance;
    },
    letGo: () => hasPages && settle(row, from),
  };
}

/** Swallows the click that a browser may send right after a drag. */
function ignoreClick() {
  const ignore = (event: Event) => event.stopImmediatePropagation();
  addEventListener('click', ignore, { capture: true, once: true });
  setTimeout(() => removeEventListener('click', ignore, true));
}

function followPress({ pointerType, button, target, clientX: startX, clientY: startY }: PointerEvent) {
  if (pointerType !== 'mouse' || button !== 0 || isField(target)) return;
  const found = findAround(target, isRow);
  // If nothing here can be dragged, the press stays a click, however far the mouse moves.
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

/** Few mice can scroll sideways, so dragging with the mouse scrolls rows of photos, stories or chips. */
export function letMouseDragRows() {
  addEventListener('pointerdown', followPress, true);
  // Otherwise the browser would start its own drag and drop of the picture.
  addEventListener('dragstart', (event) => {
    if (event.target instanceof HTMLImageElement) event.preventDefault();
  });
}
