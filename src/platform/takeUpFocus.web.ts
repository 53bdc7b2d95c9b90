/** What comes while a screen reader still takes in that something else has gone isn't read. */
export const SILENCE = 300;

/** What had the focus or was pressed, the latest last. */
const trail = new Set<HTMLElement>();
/** Since the latest place was entered. */
let usesKeys = false;
/** Whether a key came last, not a pointer. */
let showsFocus = true;

/** Holds the focus at the beginning of what has opened, without a word, until there is a title. */
const start = document.createElement('div');
start.tabIndex = -1;
start.style.position = 'absolute';

let entered: { place: Element; title?: HTMLElement; said?: string | null } | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const watcher = new MutationObserver(sayTitle);

export function watchFocus() {
  const note = ({ target }: Event) => {
    const pressed = target instanceof Element && target.closest<HTMLElement>('button, input, textarea, [tabindex]');
    if (!pressed || pressed.tabIndex < 0) return;
    for (const known of trail) if (known === pressed || !known.isConnected) trail.delete(known);
    trail.add(pressed);
  };
  document.addEventListener('focusin', note);
  // Safari gives buttons no focus.
  document.addEventListener('click', note, true);

  document.addEventListener('keydown', () => (usesKeys = showsFocus = true), true);
  const notePointer = () => {
    usesKeys = showsFocus = false;
    stopWaiting();
  };
  document.addEventListener('pointerdown', notePointer, true);
}

const isInReach = (element: Element) =>
  !!element.closest('[data-place]') && !element.closest('[inert], [aria-hidden="true"]');

/** False where the browser refuses, as with what is hidden. */
function giveFocus(element: HTMLElement) {
  // With a finger, a field would bring up the keyboard.
  if (!isInReach(element) || (!usesKeys && element.matches('input, textarea'))) return false;
  // After typing, browsers would show it even where a tap has closed the sheet.
  element.focus({ preventScroll: true, ...(!showsFocus && { focusVisible: false }) });
  return document.activeElement === element;
}

/** A sheet's content comes a little after the sheet. */
function holdFocus(place: Element) {
  const box = place.querySelector('[role$="dialog"]') ?? place;
  if (start.parentElement !== box) box.prepend(start);
  giveFocus(start);
}

function stopWaiting() {
  clearTimeout(timer);
  watcher.disconnect();
}

/** Once, also where it comes late or is drawn anew, and not to those who have moved on. A message is read whole. */
function sayTitle() {
  const { activeElement } = document;
  if (!entered || activeElement === entered.title) return;
  if (activeElement !== start && activeElement !== document.body) {
    stopWaiting();
    return;
  }
  const title = [...entered.place.querySelectorAll<HTMLElement>('[role="alertdialog"], h1')].find(
    (part) => part.textContent && isInReach(part) && getComputedStyle(part).visibility === 'visible',
  );
  if (title && title.textContent !== entered.said) {
    Object.assign(entered, { title, said: title.textContent });
    title.tabIndex = -1;
    giveFocus(title);
    return;
  }
  // A sheet without a title is heard by the first thing in it.
  const first =
    !title && entered.place.querySelector<HTMLElement>('[role="dialog"] :is(button, input, textarea, [tabindex="0"])');
  if (!first || !giveFocus(first)) holdFocus(entered.place);
}

function enter(place: Element) {
  stopWaiting();
  entered = { place };
  usesKeys = false;
  holdFocus(place);
  timer = setTimeout(() => {
    watcher.observe(place, { childList: true, characterData: true, subtree: true });
    sayTitle();
  }, SILENCE);
}

/**
 * Whoever has lost the focus finds it in what is in front: where they left that, or else at its beginning. Screens, and the
 * layers over them, are marked by `data-place`.
 */
export function takeUpFocus() {
  const { activeElement } = document;
  const place = [...document.querySelectorAll<HTMLElement>('[data-place]')].findLast(isInReach);
  if (!place || (activeElement && isInReach(activeElement))) return;
  if ([...trail].reverse().some((element) => place.contains(element) && giveFocus(element))) return;
  // A page that has only just been loaded is read from its top.
  if (trail.size || place.dataset.place === 'layer') enter(place);
}
