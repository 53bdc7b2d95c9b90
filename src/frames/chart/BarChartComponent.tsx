/*
 * Measures its own width and draws the counts as bars, with values at the left and point labels
 * below. `BarChartComponent` evens out the data and waits for the first layout; `Bars` then passes
 * data and width to `layOutChart` and places what comes back. Bands are drawn first, then tick
 * lines, then bars, so that each lies over the one before.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BarChartData } from '@/api/endpoints/BarChartData';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { LABEL_COLUMN, layOutChart, shortenCount } from './barChart';
import { BarComponent } from './BarComponent';
import Chart from './chart.svg';

/** A bar for each point of a statistic, as wide as its place allows. */
export function BarChartComponent({ data }: { data: Partial<BarChartData> | [] }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // Stays 0 until the first layout; a later one, as after a rotation, lays out the bars anew.
  const [width, setWidth] = useState(0);

  // An array, or an object without these fields, ends up as empty lists and so as the notice
  // below.
  const { x = [], y = [], highlight }: Partial<BarChartData> = Array.isArray(data) ? {} : data;
  // A day without a count shows as 0, instead of breaking the whole chart.
  const counts = y.map((count) => Number(count) || 0);
  // Only counts matter here: labels in `x` without any counts still give the notice.
  if (!counts.length) return <NoItemsInfoElement icon={Chart} title={t('not_enough_data_for_stats')} />;

  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && <Bars data={{ x, y: counts, highlight }} width={width} />}
    </View>
  );
}

/**
 * Screen readers get each slot as one element with the full count, such as "Mon: 1200", although
 * the values at the side are shortened. A point without a label keeps its count and reads ":
 * 1200".
 */
function Bars({ data, width }: { data: BarChartData; width: number }) {
  const { x, y } = data;
  const styles = useStyles(makeStyles);
  // Tick values serve as keys, so they have to differ from each other. Their texts are 20 high and
  // start 10 above the line: for a tick at 40, the text spans 30 to 50 and is centred on it.
  const { height, plotWidth, slot, barWidth, bars, ticks, bands, isLabelled } = layOutChart(data, width);

  return (
    <>
      <View style={[styles.row, { height }]}>
        <View style={styles.values}>
          {ticks.map(({ value, top }) => (
            <KText
              key={value}
              type="p-xxs"
              numberOfLines={1}
              maxFontSizeMultiplier={MAX_GROWTH}
              style={[styles.text, styles.value, { top: top - 10 }]}
            >
              {shortenCount(value)}
            </KText>
          ))}
        </View>
        <View style={[styles.plot, { width: plotWidth }]}>
          {bands.map((band, position) => (
            <View key={position} style={[styles.band, band]} />
          ))}
          {ticks.map(({ value, top }) => (
            <View key={value} style={[styles.tick, { top }]} />
          ))}
          {bars.map((barHeight, point) => (
            <View
              key={point}
              accessible
              accessibilityLabel={`${x[point] ?? ''}: ${y[point]}`}
              style={[styles.slot, { width: slot }]}
            >
              <BarComponent width={barWidth} barHeight={barHeight} />
            </View>
          ))}
        </View>
      </View>
      <View style={styles.points}>
        {x.map(
          (label, point) =>
            isLabelled(point) && (
              <KText
                key={point}
                type="p-xxs"
                numberOfLines={1}
                maxFontSizeMultiplier={MAX_GROWTH}
                style={[styles.text, styles.point, { left: (point + 0.5) * slot - POINT_WIDTH / 2 }]}
              >
                {label}
              </KText>
            ),
        )}
      </View>
    </>
  );
}

/**
 * Used for both the width of a point's label and its left edge, which must agree for the label to
 * sit in the middle of its slot. With slots of 30, the third point has its middle at 2.5 × 30 =
 * 75, so its label starts at 75 - 22 = 53.
 */
const POINT_WIDTH = 44;
/** The largest font scale for which the texts at the bars have room. */
const MAX_GROWTH = 1.1;

/**
 * `LABEL_COLUMN` is both the width of the values and the left margin of the points, which keeps
 * the labels under their bars. A label 44 wide and 20 high, turned by 45 degrees, reaches about 23
 * below its middle at 10. That is past the row's 30, and the box's bottom padding takes the rest.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: { width: '100%', paddingHorizontal: 4, paddingBottom: 36 },
    row: { flexDirection: 'row', marginTop: 20 },
    values: { width: LABEL_COLUMN },
    text: { color: colors.text100, fontSize: 11, lineHeight: 20, textAlign: 'right' },
    value: { position: 'absolute', left: 0, width: 30 },
    plot: { flexDirection: 'row', alignItems: 'flex-end' },
    band: { position: 'absolute', top: 0, bottom: 0, backgroundColor: colors.bgTop },
    tick: {
      position: 'absolute',
      left: 0,
      right: 10,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border100,
    },
    slot: { height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
    points: { height: 30, marginTop: 12, marginLeft: LABEL_COLUMN },
    point: { position: 'absolute', width: POINT_WIDTH, transform: [{ rotate: '-45deg' }] },
  });
