/*
 * Loads the view statistics of the ad in the route and draws them as a bar chart under the ad's
 * title. If the reply has a message, that text takes the chart's place.
 */
import { StyleSheet } from 'react-native';
import { useGetItemStatsQuery } from '@/api/endpoints/myItems';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { RequestPage } from '@/frames/RequestPage';
import { TitledPage } from '@/frames/TitledPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { BarChartComponent } from '@/frames/chart/BarChartComponent';
import Chart from '@/frames/chart/chart.svg';
import { TextWrapper } from '@/ui/text/TextWrapper';

/** How often one of the person's ads was seen. */
export default function ItemStatsScreen() {
  // The title comes from the route, so the statistics reply needn't contain it.
  const { item } = useRouteParams<'ItemStatsScreen'>();
  const request = useGetItemStatsQuery({ id: item.id });

  // `noticeOf` returns false for every reply, which leaves a message to the branch below. That
  // branch must come first, as the chart gets the reply itself as its data.
  return (
    <RequestPage request={request} noticeOf={() => false}>
      {(stats) =>
        stats.message ? (
          <TitledPage>
            <NoItemsInfoElement icon={Chart} title={stats.message} />
          </TitledPage>
        ) : (
          <NavBarScrollView>
            <TextWrapper color="text" style={styles.title}>
              {item.title}
            </TextWrapper>
            <BarChartComponent data={stats} />
          </NavBarScrollView>
        )
      }
    </RequestPage>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 40, marginBottom: 20, marginHorizontal: 20, fontSize: 15, textAlign: 'center' },
});
