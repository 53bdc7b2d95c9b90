import { addStyles } from './addStyles.web';

/**
 * The browser's stacks take covered screens out of the layout. Their lists would then measure nothing and lie in a heap
 * for a moment when the screen comes back; unseen but laid out, they stay as they were.
 */
export function keepCoveredLayouts() {
  addStyles(
    '[aria-hidden="true"][style*="display: none"] { display: flex !important; visibility: hidden !important; }',
  );
}
