import { createContext } from 'react';

/** How high toasts stand on a page that has buttons of its own at the lower edge. */
export const ToastBottom = createContext<number | undefined>(undefined);
