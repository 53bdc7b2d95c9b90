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

  const drawText = (text: string | undefined) => (
    <KText type="p-xxs" numberOfLines={1} style={{ color: colors.text200 }}>
      {text}
    </KText>
  );
  const dateText = (
    <KText type="p-xxs" numberOfLines={1} style={[styles.date, { color: colors.text400 }]}>
      {ip ? `${ip} · ${date}` : date}
    </KText>
  );

  return (
    <View style={styles.lines}>
      <View style={styles.line}>
        {drawText(name)}
        <KDot />
        {drawText(extra)}
        {thisDevice && (
          <>
            <KDot />
            {thisDevice}
          </>
        )}
        {showDateInline && (
          <>
            <KDot />
            {dateText}
          </>
        )}
      </View>
      {!showDateInline && dateText}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  date: { flexShrink: 1 },
});
