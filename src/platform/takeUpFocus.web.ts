/** In ms: how long screen readers ignore a new focus after something has closed. */
export const SILENCE = 300;

const FIELD = 'input, textarea';

/** What had the focus or was clicked, the latest last, with whether its focus ring was visible. */
const trail = new Map<HTMLElement, boolean>();
/** True after Tab or Escape, until the next tap or click. */
let movesByKeys = false;
/** By `performance.now()`: the end of `SILENCE` after a screen has come to the front. */
let silentUntil = 0;

/** An empty element that holds the focus at the start of a new screen or sheet until its title is there. */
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
    // A clicked element counts as one without a focus ring. Browsers still show the ring if it was reached by keyboard.
    const isClicked = event instanceof MouseEvent && event.detail > 0 && !pressed.matches(FIELD);
    trail.set(pressed, !isClicked && pressed.matches(':focus-visible'));
    // People have moved on, so the focus stays where it is.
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
      // Focuses the element that had the focus before, so that Tab continues from there.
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

/** Returns false if the element can't get the focus, as when it is hidden. */
function giveFocus(element: HTMLElement) {
  // On touch screens, a focused field opens the keyboard.
  if (!isInReach(element) || (!movesByKeys && element.matches(FIELD))) return false;
  // Browsers would otherwise show the focus ring to everybody who has typed since the last tap.
  const look = { focusVisible: trail.get(element) ?? movesByKeys };
  element.focus({ preventScroll: true, ...look });
  return document.activeElement === element;
}

/** Focuses `start` until the content is there, which a sheet mounts a little later. */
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
 * Focuses the title of a new screen or sheet, so that screen readers say it: only once, even if it mounts again. If
 * people have moved the focus, it stays there. An `alertdialog` gets the focus itself, and is read out in full.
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
  // In a sheet without a title, its first button or field gets the focus.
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
 * If the focus isn't in the front screen or layer (`data-place`), moves it there: to the element that last had it, or
 * else to the title.
 */
export function takeUpFocus() {
  const { activeElement } = document;
  const place = [...document.querySelectorAll<HTMLElement>('[data-place]')].findLast(isInReach);
  if (!place || (activeElement !== start && place.contains(activeElement))) return;
  stopWaiting();
  const left = [...trail.keys()].filter(isInReach).reverse();
  // False after a tap on the tab bar, which lies outside the screen that the tap opens.
  if (place.contains(left[0])) {
    if (performance.now() < silentUntil) {
      holdFocus(place);
      timer = setTimeout(endSilence, SILENCE);
      return;
    }
    if (left.some((element) => place.contains(element) && giveFocus(element))) return;
  }
  // Right after loading, screen readers read the page from its top by themselves.
  if (entered || trail.size || place.dataset.place === 'layer') enter(place);
}

function endSilence() {
  silentUntil = 0;
  takeUpFocus();
}

/**
 * Gives the focus back to a screen that comes to the front, but not to its fields: they get it back only after a sheet
 * or a message.
 */
export function takeUpScreen(screen: Element) {
  silentUntil = performance.now() + SILENCE;
  // Forgets the last field and everything that was focused before it. If that field opened the other screen, as in the
  // search, the title gets the focus.
  const left = [...trail.keys()].filter((element) => screen.contains(element));
  const lastField = left.findLastIndex((element) => element.matches(FIELD));
  for (const element of left.slice(0, lastField + 1)) trail.delete(element);
  takeUpFocus();
}
