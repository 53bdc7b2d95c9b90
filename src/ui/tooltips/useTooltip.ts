/*
 * Connects components that have a tooltip with the provider that draws it. They register under an
 * id, use that id to open or toggle it, and call `remove` when they are done.
 */
import { createContext, useContext, type ReactNode, type RefObject } from 'react';
import type { View } from 'react-native';

export type TooltipProps = { placement?: 'top' | 'bottom'; content: ReactNode };

export type TooltipAnchor = RefObject<View | null>;

type Tooltips = {
  /** Registering a known id again replaces that tooltip. */
  register: (anchor: TooltipAnchor, id: string, props: TooltipProps) => { remove: () => void };
  open: (id: string) => void;
  close: () => void;
  toggle: (id: string) => void;
  activeTooltip?: string;
};

/**
 * Null marks a missing provider, which `useTooltip` turns into an error at once.
 */
export const TooltipContext = createContext<Tooltips | null>(null);

export function useTooltip() {
  const tooltips = useContext(TooltipContext);
  if (!tooltips) throw new Error('useTooltip must be used within a TooltipProvider');
  return tooltips;
}
