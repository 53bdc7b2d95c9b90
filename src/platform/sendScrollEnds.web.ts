/** In ms: longer than the time between two scroll events of one movement. */
const PAUSE = 150;

/** Sends `scrollend` events where the browser has none: Safari has them only since 26.2. */
export function sendScrollEnds() {
  if ('onscrollend' in window) return;
  const moved = new Set<EventTarget>();
  let isHeld = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const wait = () => {
    clearTimeout(timer);
    if (isHeld) return;
    timer = setTimeout(() => {
      for (const element of moved) {
        moved.delete(element);
        element.dispatchEvent(new Event('scrollend'));
      }
    }, PAUSE);
  };

  const scroll = ({ target }: Event) => {
    if (target) moved.add(target);
    wait();
  };
  // While a finger is down, the scroll may go on after a pause.
  const touch = ({ touches }: TouchEvent) => {
    isHeld = touches.length > 0;
    wait();
  };
  addEventListener('scroll', scroll, true);
  addEventListener('touchstart', touch, true);
  addEventListener('touchend', touch, true);
  addEventListener('touchcancel', touch, true);
}
