import { addStyles } from './addStyles.web';

const pressed = ['button', 'link', 'tab', 'radio', 'checkbox', 'combobox'].map((role) => `[role="${role}"]`).join();

/**
 * With a high-contrast theme, a browser replaces the app's colours of backgrounds and texts, but not those of icons,
 * which may then be invisible. So icons get the colour of texts, except for the stars of a rating. Buttons, fields and
 * chosen options get an outline in place of their background; it is drawn inside them, since lists would cut it off
 * outside. The focused element keeps its focus ring.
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
