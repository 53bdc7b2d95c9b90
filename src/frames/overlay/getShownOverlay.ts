import { isValidElement, type ReactNode } from 'react';
import { serverMessage } from '@/api/serverMessage';
import type { OverlayMessage, OverlayState } from '@/store/overlaySlice';

const inOrder = ['active', 'message', 'picker', 'rangeInput', 'textInput', 'calendar'] as const;

/** A caller may hand on what the server sent as it came; a record must not reach the drawing. */
export const readText = (value: ReactNode) => (isValidElement(value) ? value : serverMessage(value));

const isEmpty = ({ title, body }: OverlayMessage) => !readText(title) && !readText(body);

/** Several may be set at once; one is drawn. A message without words would be a veil that nothing can close. */
export const getShownOverlay = (overlay: OverlayState) =>
  inOrder.find((kind) => overlay[kind] && !(kind === 'message' && overlay.message && isEmpty(overlay.message)));
