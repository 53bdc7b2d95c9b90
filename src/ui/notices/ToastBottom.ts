import { createContext } from 'react';

/** In pixels from the bottom: where toasts show, above the tab bar or the buttons at the page's lower edge. */
export const ToastBottom = createContext(16);
