/** Less than this is a press with an unsteady hand. */
const DRAG_START = 6;
/** A photo moved by this part of its width gives way to the next. */
const TURN = 0.2;

const isRow = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

function findRow(target: EventTarget | null) {
  if (!(target instanceof Element) || target.closest('input, textarea')) return undefined;
  for (let element: Element | null = target; element; element = element.parentElement)
    if (element instanceof HTMLElement && isRow(element)) return element;
  return undefined;
}

/** Rows of whole pages stop at one: the browser holds them there itself, but only where it scrolls. */
function settle(row: HTMLElement, from: number) {
  const moved = (row.scrollLeft - from) / row.clientWidth;
  const pages = Math.abs(moved) < TURN ? 0 : Math.sign(moved) * Math.ceil(Math.abs(moved) - TURN);
  const left = (Math.round(from / row.clientWidth) + pages) * row.clientWidth - row.scrollLeft;
  const release = () => row.style.removeProperty('scroll-snap-type');
  if (Math.abs(left) < 1) return release();
  row.addEventListener('scrollend', release, { once: true });
  row.scrollBy({ left, behavior: 'smooth' });
}

function startDrag(row: HTMLElement, startX: number) {
  const from = row.scrollLeft;
  const hasPages = getComputedStyle(row).scrollSnapType !== 'none';
  const listening = new AbortController();
  const { signal } = listening;
  let isDragged = false;

  const end = () => {
    listening.abort();
    if (!isDragged) return;
    if (hasPages) settle(row, from);
    // Letting go is no press on what lies there; the click, if there is one, comes at once.
    const ignore = (event: Event) => event.stopImmediatePropagation();
    addEventListener('click', ignore, { capture: true, once: true });
    setTimeout(() => removeEventListener('click', ignore, true));
  };
  const move = ({ clientX, buttons }: PointerEvent) => {
    if (!buttons) return end();
    if (!isDragged && Math.abs(clientX - startX) < DRAG_START) return;
    if (!isDragged && hasPages) row.style.setProperty('scroll-snap-type', 'none');
    isDragged = true;
    row.scrollLeft = from + startX - clientX;
  };
  addEventListener('pointermove', move, { signal });
  addEventListener('pointerup', end, { signal });
  addEventListener('pointercancel', end, { signal });
  addEventListener('selectstart', (event) => event.preventDefault(), { signal });
}

/** Few mice have a sideways wheel: a pressed one moves a row of photos, stories or chips as a finger does. */
export function letMouseDragRows() {
  addEventListener(
    'pointerdown',
    ({ pointerType, button, target, clientX }) => {
      const row = pointerType === 'mouse' && button === 0 && findRow(target);
      if (row) startDrag(row, clientX);
    },
    true,
  );
  // The browser would carry a picture off to drop it elsewhere.
  addEventListener('dragstart', (event) => {
    if (event.target instanceof HTMLImageElement) event.preventDefault();
  });
}
