type Size = { width: number; height: number };
type Box = Size & { x: number; y: number };

export const TOOLTIP_ARROW = { width: 10, height: 5 };

const EDGE = 8;

/** Centres the bubble on its anchor as far as there is room; on the other side if the wanted one is too small. */
export function placeTooltip(anchor: Box, space: Size, bubble: Size, placement: 'top' | 'bottom' = 'top') {
  const middle = anchor.x + anchor.width / 2;
  const needed = bubble.height + TOOLTIP_ARROW.height;
  const fits = { top: anchor.y >= needed, bottom: space.height - anchor.y - anchor.height >= needed };
  const isAbove = placement === 'top' ? fits.top || !fits.bottom : !fits.bottom && fits.top;
  const arrowTop = isAbove ? anchor.y - TOOLTIP_ARROW.height : anchor.y + anchor.height;

  return {
    isAbove,
    left: Math.max(EDGE, Math.min(middle - bubble.width / 2, space.width - bubble.width - EDGE)),
    top: isAbove ? arrowTop - bubble.height : arrowTop + TOOLTIP_ARROW.height,
    arrowLeft: middle - TOOLTIP_ARROW.width / 2,
    arrowTop,
  };
}
