/** Only needed with a mouse. */
export const letMouseDragRows = () => {};
