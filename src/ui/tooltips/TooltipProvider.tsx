/*
 * Keeps the tooltips registered below it and the id of the one that is open. Components register
 * their content and anchor through the context, then open it by id; the provider looks up the
 * entry and draws it over its children. Only the id is stored as open, so an entry registered
 * again shows its new content at once.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tooltip } from './Tooltip';
import { TooltipContext, type TooltipAnchor, type TooltipProps } from './useTooltip';

type Entry = TooltipProps & { anchor: TooltipAnchor };

/** The region in which tooltips show, one at a time. A touch anywhere in it hides the tooltip. */
export function TooltipProvider({ children }: { children: ReactNode }) {
  const region = useRef<View>(null);
  const [activeTooltip, setActiveTooltip] = useState<string>();
  const [tooltips, setTooltips] = useState<ReadonlyMap<string, Entry>>(new Map());

  // Always the same function: tooltips register again whenever it changes.
  const [register] = useState(() => (anchor: TooltipAnchor, id: string, props: TooltipProps) => {
    // Builds on the latest map, so several tooltips registering in one pass don't overwrite each
    // other, and copies it, because React would skip the update if given the same map.
    setTooltips((known) => new Map(known).set(id, { ...props, anchor }));
    return {
      remove: () => setTooltips((known) => new Map([...known].filter(([knownId]) => knownId !== id))),
    };
  });

  const close = () => setActiveTooltip(undefined);

  const open = (id: string) => {
    if (tooltips.has(id)) setActiveTooltip(id);
    else console.warn(`Tooltip with id ${id} is not registered.`);
  };

  const toggle = (id: string) => {
    if (activeTooltip === id) close();
    else open(id);
  };

  // Undefined also when the open tooltip has been removed meanwhile; then nothing is drawn.
  const shown = activeTooltip === undefined ? undefined : tooltips.get(activeTooltip);

  // The capture handler sees a touch before the children do, and returning false leaves the touch
  // to them. The `key` gives each tooltip a fresh `Tooltip`, so no measurements of the previous
  // one are reused.
  return (
    <TooltipContext value={{ register, open, close, toggle, activeTooltip }}>
      <View
        ref={region}
        style={styles.region}
        onStartShouldSetResponderCapture={() => {
          close();
          return false;
        }}
      >
        {children}
        {shown && <Tooltip key={activeTooltip} region={region} {...shown} />}
      </View>
    </TooltipContext>
  );
}

const styles = StyleSheet.create({ region: { flex: 1 } });
