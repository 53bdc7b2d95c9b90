import { addStyles } from './addStyles.web';
import { sendScrollEnds } from './sendScrollEnds.web';

/** Makes browsers behave as phones do: no scroll bars, an event when scrolling ends, no zoom into focused fields. */
export function behaveLikePhone() {
  // Safari has `scrollbar-width` only since 18.2.
  addStyles('* { scrollbar-width: none; } ::-webkit-scrollbar { display: none; }');
  sendScrollEnds();

  // Only iPhones zoom into fields with small text, and only they ignore this limit when people pinch.
  if (!/iPhone/.test(navigator.userAgent)) return;
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
  if (viewport) viewport.content += ', maximum-scale=1';
}
