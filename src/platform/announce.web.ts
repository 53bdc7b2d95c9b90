/** In ms: by then every screen reader has noticed the text. If it stayed, people would find it at the page's end. */
const STAY = 1000;

/**
 * Browsers only announce changes in a live region that already exists, so there is one from the start, outside the
 * app's root. Its shadow root is closed, so that tests don't find its texts a second time.
 */
const region = document.createElement('div');
region.setAttribute('aria-live', 'polite');
region.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
const place = document.createElement('div');
place.attachShadow({ mode: 'closed' }).append(region);
document.body.append(place);

export function announce(text: string) {
  const line = document.createElement('div');
  line.textContent = text;
  region.append(line);
  setTimeout(() => line.remove(), STAY);
}

export const announceUnseen = announce;

export const liveRegion = {};
