import { addStyles } from './addStyles.web';
import { tellScrollEnds } from './scrollEnds.web';

/**
 * What a phone's app does by itself: no scroll bar takes room from what scrolls, lists tell when they have come to rest,
 * and no page grows around a field.
 */
export function keepPhoneManners() {
  // Safari knows the first only since 18.2.
  addStyles('* { scrollbar-width: none; } ::-webkit-scrollbar { display: none; }');
  tellScrollEnds();

  // Only there do fields with small letters enlarge the page, and only there can people still pinch it afterwards.
  if (!/iPhone/.test(navigator.userAgent)) return;
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
  if (viewport) viewport.content += ', maximum-scale=1';
}
