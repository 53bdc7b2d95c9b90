/*
 * Shows an icon with a translated title and text in place of statistics that have no data.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { EmptyElement } from '@/frames/EmptyElement';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import EmptyStatisticsIcon from './empty_statistics.svg';

/**
 * The paddings equal the heights of the large header and the tab bar, so the message is laid out
 * in the space between them.
 */
export function EmptyStatistics() {
  const { t } = useTranslation();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();

  return (
    <View style={{ flex: 1, paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }}>
      <EmptyElement
        icon={<EmptyStatisticsIcon />}
        title={t('empty_statistics_title')}
        description={t('empty_statistics_description')}
      />
    </View>
  );
}
