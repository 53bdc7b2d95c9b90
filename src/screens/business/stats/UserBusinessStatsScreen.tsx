/*
 * Lists a business's statistics in titled sections, as the server groups them. The answer is an
 * object of sections, each an object from label to entry, and both are drawn in the order of their
 * keys. StatsRow decides for each entry whether it leads to the chart screen.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useGetBusinessInfoStatsQuery } from '@/api/endpoints/business';
import type { BusinessStatsEntry } from '@/api/endpoints/BusinessMenuData';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { useOpenRoute } from '@/routing/openRoute';
import { KOptionRow } from '@/ui/rows/KOptionRow';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { EmptyStatistics } from './EmptyStatistics';

/** The statistics of a business; most numbers open a chart. */
export default function UserBusinessStatsScreen() {
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  // There is no argument, hence undefined before the options. The fetch on each mount keeps cached
  // numbers from being shown as they were on the last visit.
  const request = useGetBusinessInfoStatsQuery(undefined, { refetchOnMountOrArgChange: true });

  useEffect(() => layoutAnimate(), []);

  // An answer without sections shows EmptyStatistics instead of the list. The list pads itself by
  // the heights of the header and the tab bar, plus 12 and 20, so its first and last rows can
  // scroll clear of them.
  return (
    <RequestPage
      request={request}
      keepsContent={false}
      noticeOf={(stats) => !Object.keys(stats).length && <EmptyStatistics />}
    >
      {(stats) => (
        <NavBarScrollView
          backgroundColor={colors.bgSecondary}
          contentContainerStyle={{ paddingTop: largeHeaderHeight + 12, paddingBottom: 20 + tabBarHeight }}
        >
          {Object.entries(stats).map(([title, entries]) => (
            <KSectionBlock
              key={title}
              title={title}
              titleComponentStyle={styles.title}
              noBorder
              containerOuterStyle={styles.box}
            >
              {Object.entries(entries).map(([label, entry], position, { length }) => (
                <StatsRow key={label} label={label} entry={entry} isLast={position === length - 1} />
              ))}
            </KSectionBlock>
          ))}
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

type StatsRowProps = { label: string; entry: BusinessStatsEntry; isLast: boolean };

/**
 * Draws one number, with an arrow and a press handler that depend on the same hasChart, so a row
 * never shows an arrow without a chart to open.
 */
function StatsRow({ label, entry: { val, type }, isLast }: StatsRowProps) {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // A null or undefined val becomes an empty string instead of the word "null" or "undefined". The
  // number 0 is kept and becomes "0".
  const value = String(val ?? '');
  // Tests the text, not the number: "12" with a type opens a chart, while an empty value, "0" or
  // anything else that starts with 0, such as "0.5", doesn't. Without a type there is nothing to
  // ask the chart screen for.
  const hasChart = !!type && !!value && !value.startsWith('0');

  return (
    <KOptionRow
      label={label}
      textValue={value}
      labelColor={colors.text100}
      valueColor={colors.text100}
      lastRow={isLast}
      showArrow={hasChart}
      onPress={
        hasChart
          ? () => openRoute('UserBusinessChartScreen', { type, navigationTitle: label, title: label })
          : undefined
      }
    />
  );
}

const styles = StyleSheet.create({ title: { fontWeight: '600' }, box: { marginBottom: 24, borderRadius: 24 } });
