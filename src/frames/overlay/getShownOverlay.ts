import { isValidElement, type ReactNode } from 'react';
import { serverMessage } from '@/api/serverMessage';
import type { OverlayMessage, OverlayState } from '@/store/overlaySlice';

const inOrder = ['active', 'message', 'picker', 'rangeInput', 'textInput', 'calendar'] as const;

/** Callers may pass on what the server sent: a record has to become text, or React would throw. */
export const readText = (value: ReactNode) => (isValidElement(value) ? value : serverMessage(value));

const isEmpty = ({ title, body }: OverlayMessage) => !readText(title) && !readText(body);

/** Several may be set; the first in `inOrder` shows. A message without text doesn't: it would be an empty box. */
export const getShownOverlay = (overlay: OverlayState) =>
  inOrder.find((kind) => overlay[kind] && !(kind === 'message' && overlay.message && isEmpty(overlay.message)));
