/*
 * Fetches the chart for the type in the route's params and draws it as bars. RequestPage deals
 * with the request's state and passes the loaded chart on, or shows the notice instead.
 */
import { View } from 'react-native';
import { useGetBusinessChartDataQuery } from '@/api/endpoints/business';
import { RequestPage } from '@/frames/RequestPage';
import { TitledPage } from '@/frames/TitledPage';
import { useNavBar } from '@/frames/useNavBar';
import { useRouteParams } from '@/routing/useRouteParams';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BarChartComponent } from '@/frames/chart/BarChartComponent';
import { EmptyStatistics } from './EmptyStatistics';

/** One number of the statistics over time. */
export default function UserBusinessChartScreen() {
  const { type } = useRouteParams<'UserBusinessChartScreen'>();
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const request = useGetBusinessChartDataQuery({ type });

  // The notice replaces the chart if the server sent a message or if y is missing or empty. For a
  // y of three values and no message, the expression is false and the chart is drawn.
  return (
    <RequestPage request={request} noticeOf={({ message, y }) => (!!message || !y?.length) && <EmptyStatistics />}>
      {(chart) => (
        <TitledPage backgroundColor={colors.bgSecondary}>
          <View style={{ paddingTop: largeHeaderHeight }}>
            <KSectionBlock noPadding noBorder>
              <BarChartComponent data={chart} />
            </KSectionBlock>
          </View>
        </TitledPage>
      )}
    </RequestPage>
  );
}
