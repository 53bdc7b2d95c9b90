/**
 * Clips without making the view a scroll container, so focus inside it can't scroll it.
 */
export const cutOff = { overflow: 'clip' } as object;

/**
 * `clip` on one axis leaves the other `visible`; `hidden` would turn that one into `auto`.
 */
export const cutOffSideways = { overflowX: 'clip', overflowY: 'visible' } as object;
