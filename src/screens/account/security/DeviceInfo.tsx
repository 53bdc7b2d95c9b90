import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ActiveSession } from '@/api/endpoints/SecurityReplies';
import { KDot } from '@/ui/KDot';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type DeviceInfoProps = {
  item: ActiveSession;
  /** Marks the device in hand. */
  thisDevice?: ReactNode;
  /** The date goes on in the same line. */
  showDateInline?: boolean;
};

/** Where somebody is signed in, from where and since when. */
export function DeviceInfo({ item, thisDevice, showDateInline }: DeviceInfoProps) {
  const { colors } = useAppTheme();
  const { name, extra, ip, date } = item;

  const drawText = (text: string) => (
    <KText type="p-xxs" numberOfLines={1} style={[styles.text, { color: colors.text200 }]}>
      {text}
    </KText>
  );
  const dateText = (
    <KText type="p-xxs" numberOfLines={1} style={[styles.text, { color: colors.text400 }]}>
      {ip ? `${ip} · ${date}` : date}
    </KText>
  );
  const parts = [name && drawText(name), extra && drawText(extra), thisDevice, showDateInline && dateText];

  return (
    <View style={styles.lines}>
      <View style={styles.window}>
        <View style={styles.line}>
          {parts.filter(Boolean).map((part, index) => (
            <View key={index} style={styles.part}>
              <KDot />
              {part}
            </View>
          ))}
        </View>
      </View>
      {!showDateInline && dateText}
    </View>
  );
}

const GAP = 8;
const DOT = 3;

const styles = StyleSheet.create({
  lines: { gap: 4 },
  /** Hides the dot that a line would begin with. */
  window: { overflow: 'hidden' },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, marginLeft: -(DOT + GAP) },
  part: { flexDirection: 'row', alignItems: 'center', gap: GAP, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
