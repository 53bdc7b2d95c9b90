/** For so long after something has closed, screen readers pass over what gets the focus. */
export const SILENCE = 300;

const FIELD = 'input, textarea';

/** What had the focus or was pressed, the latest last, and whether the focus could be seen there. */
const trail = new Map<HTMLElement, boolean>();
/** From Tab or Escape on, until the next tap or click. */
let movesByKeys = false;
/** By `performance.now()`: for `SILENCE` after a screen has come to the front. */
let silentUntil = 0;

/** Holds the focus at the beginning of what has opened, without a word, until there is a title. */
const start = document.createElement('div');
start.tabIndex = -1;
start.style.position = 'absolute';

let entered: { place: Element; title?: HTMLElement; said?: string | null } | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const watcher = new MutationObserver(sayTitle);

export function watchFocus() {
  const note = (event: Event) => {
    const { target } = event;
    const pressed = target instanceof Element && target.closest<HTMLElement>(`button, ${FIELD}, [tabindex]`);
    if (!pressed || pressed.tabIndex < 0) return;
    for (const known of trail.keys()) if (known === pressed || !known.isConnected) trail.delete(known);
    // Where keys had led before, browsers go on showing it.
    const isClicked = event instanceof MouseEvent && event.detail > 0 && !pressed.matches(FIELD);
    trail.set(pressed, !isClicked && pressed.matches(':focus-visible'));
    // Whoever is somewhere by now stays there.
    stopWaiting();
  };
  document.addEventListener('focusin', note);
  // Safari gives buttons no focus.
  document.addEventListener('click', note, true);

  document.addEventListener(
    'keydown',
    ({ key }) => {
      if (key !== 'Tab' && key !== 'Escape') return;
      movesByKeys = true;
      // Tab goes on from what was left.
      if (key === 'Tab' && document.activeElement === start) endSilence();
    },
    true,
  );
  const notePointer = () => {
    movesByKeys = false;
    stopWaiting();
  };
  document.addEventListener('pointerdown', notePointer, true);
}

const isInReach = (element: Element) =>
  element.isConnected && !!element.closest('[data-place]') && !element.closest('[inert], [aria-hidden="true"]');

/** False where the browser refuses, as with what is hidden. */
function giveFocus(element: HTMLElement) {
  // With a finger, a field would bring up the keyboard.
  if (!isInReach(element) || (!movesByKeys && element.matches(FIELD))) return false;
  // By themselves, browsers would show it to whoever has typed something since the last tap.
  const look = { focusVisible: trail.get(element) ?? movesByKeys };
  element.focus({ preventScroll: true, ...look });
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

/**
 * Gives the focus to the title of what has opened, which a screen reader then reads: once, also where it comes late or is
 * drawn anew, and not to those who have moved on. A message is read whole.
 */
function sayTitle() {
  const { activeElement } = document;
  if (!entered || activeElement === entered.title) return;
  if (activeElement !== start && activeElement !== document.body) {
    stopWaiting();
    return;
  }
  const title = [...entered.place.querySelectorAll<HTMLElement>('[role="alertdialog"], h1')].find(
    (part) => part.textContent?.trim() && isInReach(part) && getComputedStyle(part).visibility === 'visible',
  );
  if (title && title.textContent !== entered.said) {
    Object.assign(entered, { title, said: title.textContent });
    title.tabIndex = -1;
    giveFocus(title);
    return;
  }
  // A sheet without a title is heard by the first thing in it.
  const first =
    !title && entered.place.querySelector<HTMLElement>(`[role="dialog"] :is(button, ${FIELD}, [tabindex="0"])`);
  if (!first || !giveFocus(first)) holdFocus(entered.place);
}

function enter(place: Element) {
  entered = { place };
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
  if (!place || (activeElement !== start && place.contains(activeElement))) return;
  stopWaiting();
  const left = [...trail.keys()].filter(isInReach).reverse();
  // Or else a tab was pressed last, which stands beside the screen that it opens.
  if (place.contains(left[0])) {
    if (performance.now() < silentUntil) {
      holdFocus(place);
      timer = setTimeout(endSilence, SILENCE);
      return;
    }
    if (left.some((element) => place.contains(element) && giveFocus(element))) return;
  }
  // A page that has only just been loaded is read from its top.
  if (entered || trail.size || place.dataset.place === 'layer') enter(place);
}

function endSilence() {
  silentUntil = 0;
  takeUpFocus();
}

/** As a screen comes to the front. Only after a sheet or a message do people type on at once. */
export function takeUpScreen(screen: Element) {
  silentUntil = performance.now() + SILENCE;
  // A field may also open something, as the search does.
  const left = [...trail.keys()].filter((element) => screen.contains(element));
  const lastField = left.findLastIndex((element) => element.matches(FIELD));
  for (const element of left.slice(0, lastField + 1)) trail.delete(element);
  takeUpFocus();
}
