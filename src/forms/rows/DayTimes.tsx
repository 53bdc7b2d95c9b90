/*
 * Lays out a day's times side by side with a dash between them, and leaves both the look of a time
 * and the choice of a new one to its parent. A tap passes on the whole `DayTime`, so the parent
 * has the key under which to store the answer.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { DayTime } from './openingHours';

type DayTimesProps = {
  day: string;
  times: DayTime[];
  /**
   * The title is the translated "from" or "to", ready as the heading of a picker.
   */
  onPress: (time: DayTime, title: string) => void;
  /** The style of each of the two buttons. */
  style?: StyleProp<ViewStyle>;
  /** Draws the time, or "from" or "to" while there is none. */
  children: (text: string) => ReactNode;
};

/** The opening and the closing time of a day, as two buttons. */
export function DayTimes({ day, times, onPress, style, children }: DayTimesProps) {
  const { t } = useTranslation();

  return (
    <View style={styles.row}>
      {times.map((time, end) => {
        // `end` is the index: 0 gives "from" and 1 gives "to". The dash is likewise drawn only
        // before an index above 0.
        const title = t(end ? 'to' : 'from');
        const press = () => {
          Keyboard.dismiss();
          onPress(time, title);
        };
        return (
          <View key={time.key} style={styles.row}>
            {end > 0 && (
              <TextWrapper color="light" style={styles.until}>
                -
              </TextWrapper>
            )}
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={[day, title, time.label].filter(Boolean).join(' ')}
              hitSlop={8}
              style={style}
              onPress={press}
            >
              {children(time.label ?? title)}
            </TouchableOpacity>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  until: { marginHorizontal: 4 },
});
