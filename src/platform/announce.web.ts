/** Long enough for every screen reader to take it up; afterwards nobody comes upon it at the end of the page. */
const STAY = 1000;

/**
 * Browsers only tell of what comes into a region that was there before. So there is one, behind the app and whatever may
 * cover it. In a closed shadow, nothing that looks for texts in the page finds them twice.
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
