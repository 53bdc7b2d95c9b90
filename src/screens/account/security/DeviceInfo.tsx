/*
 * Shows one session as short lines of text, skipping the parts that are empty. The name, the extra
 * text and the optional label share a dotted line; the date either joins them there or gets a line
 * of its own below. Nothing is fetched or stored here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ActiveSession } from '@/api/endpoints/SecurityReplies';
import { DottedLine } from '@/ui/text/DottedLine';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type DeviceInfoProps = {
  item: ActiveSession;
  /** A label, given only for the device that the app runs on. */
  thisDevice?: ReactNode;
  /**
   * Moves the date to the first line; it is drawn exactly once either way.
   */
  showDateInline?: boolean;
};

/** A session on a device: its app, place, IP address and date. */
export function DeviceInfo({ item, thisDevice, showDateInline }: DeviceInfoProps) {
  const { colors } = useAppTheme();
  const { name, extra, ip, date } = item;

  const drawText = (text: string) => (
    <KText type="p-xxs" numberOfLines={1} style={[styles.text, { color: colors.text200 }]}>
      {text}
    </KText>
  );
  // With an IP address, the text is the address, a dot and the date; without one, it is the date
  // alone, so no separator is left at the start.
  const dateText = (
    <KText type="p-xxs" numberOfLines={1} style={[styles.text, { color: colors.text400 }]}>
      {ip ? `${ip} · ${date}` : date}
    </KText>
  );

  return (
    <View style={styles.lines}>
      <DottedLine>
        {!!name && drawText(name)}
        {!!extra && drawText(extra)}
        {thisDevice}
        {showDateInline && dateText}
      </DottedLine>
      {!showDateInline && dateText}
    </View>
  );
}

/**
 * Shrinking lets a long text give way to its neighbours in the row and end in an ellipsis, as it
 * is limited to one line.
 */
const styles = StyleSheet.create({ lines: { gap: 4 }, text: { flexShrink: 1 } });
