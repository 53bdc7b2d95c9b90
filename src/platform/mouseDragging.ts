/** Phones have fingers. */
export const letMouseDragRows = () => {};
