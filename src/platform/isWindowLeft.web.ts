/*
 * When the whole window loses the focus, the field stays the document's active element; when the
 * focus moves within the page, it doesn't.
 */
import type { BlurEvent } from 'react-native';

export const isWindowLeft = ({ target }: BlurEvent) => document.activeElement === (target as unknown as Element);
