import { isScreenFree } from '@/ui/isScreenFree';

export const INITIAL_DELAY = 40_000;
export const CHECK_INTERVAL = 15_000;
export const MAX_RETRIES = 20;

/** Opens something that can wait, once no sheet, message or keyboard covers the screen; gives up after some tries. */
export function openWhenFree(open: () => void, delay = INITIAL_DELAY) {
  let tries = 0;
  const attempt = () => {
    tries += 1;
    if (isScreenFree()) open();
    else if (tries < MAX_RETRIES) timer = setTimeout(attempt, CHECK_INTERVAL);
  };
  let timer = setTimeout(attempt, delay);
  return () => clearTimeout(timer);
}
