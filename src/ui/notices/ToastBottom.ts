import { createContext } from 'react';

/** How high toasts stand: above the tab bar, or the buttons that a page has at its lower edge. */
export const ToastBottom = createContext(16);
