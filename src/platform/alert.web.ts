/**
 * Shows the browser's own dialog, which blocks the page until it is closed.
 */
export const showAlert = (title: string) => window.alert(title);
