import { addStyles } from './addStyles.web';
import { composedDigits } from './composedDigits.web';
import { keepCursor } from './keepCursor.web';
import { watchFocus } from './takeUpFocus.web';

/** What Space and Enter click here, as browsers don't: Space would scroll the page, and links here have no `href`. */
const pressedBy: Partial<Record<string, string>> = {
  ' ': ['radio', 'checkbox', 'switch', 'tab', 'combobox'].map((role) => `[role="${role}"]:not(input)`).join(),
  Enter: '[role="link"]:not([href])',
};

function press(event: KeyboardEvent) {
  const { key, target } = event;
  const pressed = pressedBy[key];
  if (!pressed || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
  event.preventDefault();
  if (!event.repeat) target.click();
}

export function serveKeyboard() {
  document.addEventListener('keydown', press, true);
  keepCursor();
  composedDigits();
  watchFocus();
  // Keeps focused elements clear of the bars above and below the page.
  addStyles(':focus-visible { scroll-margin-block: 64px; } [tabindex="-1"] { outline: none; }');
}
