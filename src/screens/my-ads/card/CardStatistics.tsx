/*
 * Draws the row of figures on an ad's card and leaves out those that are empty or zero.
 * `hasStatistics` tells the card beforehand whether to draw the row. The number of views can be a
 * button that opens the statistics screen with the ad; the other figures are plain.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import PhoneIcon from '@/img/phone.svg';
import { useOpenRoute } from '@/routing/openRoute';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import ConversionIcon from './icons/conversion.svg';
import HeartIcon from './icons/heart.svg';
import ViewsIcon from './icons/views.svg';

/** Views, contacts or conversion; saves alone don't count. */
export const hasStatistics = ({ num_viewed, contact_requests, conversion }: MyItemCardData) =>
  !!Number(num_viewed) || !!contact_requests || !!conversion;

/** An ad's statistics, in numbers that the server has formatted. */
export function CardStatistics({ item }: { item: MyItemCardData }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // `num_viewed` is tested as a number below, so that the text "0" counts as no views; the other
  // figures are tested as they come.
  const { num_viewed, stats, contact_requests, conversion, added_to_favorites } = item;
  // Built ahead because it is drawn either inside the button or bare, depending on `stats`.
  const views = <Figure icon={<ViewsIcon color={colors.textBrand} />} value={num_viewed} color={colors.textBrand} />;

  return (
    <View style={styles.row}>
      {!!Number(num_viewed) &&
        (stats ? (
          <CAction
            hitSlop={10}
            accessibilityLabel={`${t('statistics')}: ${num_viewed}`}
            onPress={() => openRoute('ItemStatsScreen', { item })}
          >
            {views}
          </CAction>
        ) : (
          views
        ))}
      {!!contact_requests && (
        <Figure icon={<PhoneIcon width={18} height={18} color={colors.text100} />} value={contact_requests} />
      )}
      {!!conversion && <Figure icon={<ConversionIcon color={colors.text100} />} value={conversion} />}
      {!!added_to_favorites && <Figure icon={<HeartIcon color={colors.text100} />} value={added_to_favorites} />}
    </View>
  );
}

/**
 * `color` tints the text alone, so the caller gives the icon its own colour. Without it, the text
 * is `text100`.
 */
type FigureProps = { icon: ReactNode; value?: string | number; color?: string };

function Figure({ icon, value, color }: FigureProps) {
  const { colors } = useAppTheme();

  return (
    <View style={styles.figure}>
      {icon}
      <KText type="p-xs" style={{ color: color ?? colors.text100 }}>
        {value}
      </KText>
    </View>
  );
}

/**
 * The row has its bottom padding even without figures, which is why the card asks `hasStatistics`
 * first.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, paddingBottom: 16 },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
