import { addStyles } from './addStyles.web';

/**
 * In browsers, stacks give covered screens `display: none`. Their lists would then measure 0, and draw all rows on top
 * of each other for a moment when the screen comes back. Invisible but still laid out, they keep their layout.
 */
export function keepCoveredLayouts() {
  addStyles(
    '[aria-hidden="true"][style*="display: none"] { display: flex !important; visibility: hidden !important; }',
  );
}
