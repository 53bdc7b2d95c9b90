/**
 * The browser's stacks take covered screens out of the layout. Their lists would then measure nothing and lie in a heap
 * for a moment when the screen comes back; unseen but laid out, they stay as they were.
 */
export function keepCoveredLayouts() {
  const style = document.createElement('style');
  style.textContent =
    '[aria-hidden="true"][style*="display: none"] { display: flex !important; visibility: hidden !important; }';
  document.head.append(style);
}
