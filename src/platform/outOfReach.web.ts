/**
 * `inert` shuts out clicks, focus and screen readers, for everything inside too.
 */
export const outOfReach = { inert: true };
