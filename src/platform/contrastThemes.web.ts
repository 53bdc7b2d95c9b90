import { addStyles } from './addStyles.web';

const pressed = ['button', 'link', 'tab', 'radio', 'checkbox', 'combobox'].map((role) => `[role="${role}"]`).join();

/**
 * With such a theme a browser draws no grounds, and icons in the colours of a theme that isn't there. So what can be
 * pressed, typed in or is chosen gets an outline, which takes no room, and icons the colour of texts. It stands inside, as
 * lists cut off what stands out. Stars that tell a rating keep their colour, and the focus its outline.
 */
export const serveContrastThemes = () =>
  addStyles(`@media (forced-colors: active) {
    :is(${pressed}, input, textarea):not(:focus-visible) { outline: 1px solid ButtonBorder !important; outline-offset: -1px; }
    [aria-disabled="true"]:not(:focus-visible) { outline-color: GrayText !important; }
    :is([aria-pressed="true"], [aria-checked="true"], [aria-selected="true"]):not(:focus-visible) {
      outline: 3px solid Highlight !important; outline-offset: -3px;
    }
    svg:not([role="img"] svg) { color: CanvasText !important; }
    svg[fill]:not([fill="none"]) { fill: CanvasText; }
  }`);
