/*
 * Shows an announcement's title and description, and below them its features: a single one as a
 * plain card, several in a looping carousel with dots. Two pieces of state tie the carousel
 * together. The cards report the height of their texts, which sets the height of the carousel, and
 * the carousel reports its progress, which `pageAt` turns into the page that `DotContainer` marks.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';
import type { FeatureAnnouncement } from '@/api/endpoints/FeatureAnnouncement';
import { leaveScrolling } from '@/frames/leaveScrolling';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppSelector } from '@/store/hooks';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { HTMLText } from '@/ui/text/HTMLText';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useStyles } from '@/ui/theme/useStyles';
import { DotContainer } from './DotContainer';
import { FeatureCard } from './FeatureCard';

/** Presents new features of the app, a card each. */
export default function FeatureAnnouncementScreen() {
  const navigation = useNavigation();
  const { width } = useFrameSize();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // Always a valid index from 0, since `pageAt` wraps the rounded progress. With 3 pages, 2.6
  // rounds to 3 and becomes 0, while -1 becomes (-1 + 3) % 3 = 2. Progress within the same page
  // sets the same number, which causes no further update.
  const [page, setPage] = useState(0);
  // Starts at 500 and only grows, to the highest texts reported so far. Cards are measured one by
  // one and in no fixed order, so the update compares with the latest value and not with the one
  // from this render. Reports of 450, 620 and 540 leave it at 620.
  const [cardHeight, setCardHeight] = useState(500);
  const { latestFeature } = useRouteParams<'FeatureAnnouncementScreen'>() ?? {};
  const stored = useAppSelector(({ app }) => app.featureAnnouncements[0]) as FeatureAnnouncement | undefined;
  // The announcement passed with the route wins over the first one in the store. If there is
  // neither, the screen still renders, with an empty title and no cards.
  const { title, description, features = [] } = latestFeature ?? stored ?? {};

  // A single card takes its own height, so it needs neither `cardHeight` nor `onTextsHeight`. In
  // the carousel, `fullCard` stretches each card to the common height.
  return (
    <NavBarScrollView
      leftComponent={<View />}
      rightComponent={<CloseButton onPress={navigation.goBack} />}
      contentContainerStyle={styles.content}
    >
      <KText type="h-xl" accessibilityRole="header" style={styles.title}>
        {title}
      </KText>
      {!!description && (
        <View style={styles.description}>
          <HTMLText html={description} baseStyle={styles.text} boldColor={colors.text100} />
        </View>
      )}
      {features.length === 1 && (
        <View style={styles.onlyCard}>
          <FeatureCard {...features[0]} />
        </View>
      )}
      {features.length > 1 && (
        <>
          <Carousel
            loop
            data={features}
            renderItem={({ item }) => (
              <View style={styles.slide}>
                <FeatureCard
                  {...item}
                  style={styles.fullCard}
                  onTextsHeight={(height) => setCardHeight((least) => Math.max(least, height))}
                />
              </View>
            )}
            layout={{ type: 'parallax', scale: 0.9, offset: 70 }}
            style={{ width, height: cardHeight }}
            onConfigurePanGesture={leaveScrolling}
            onProgressChange={(progress) => setPage(pageAt(progress, features.length))}
          />
          <View style={styles.dots}>
            <DotContainer
              curPage={page}
              maxPage={features.length}
              sizeRatio={1.4}
              activeDotColor={colors.textBrand}
              inactiveDotColor={colors.text400}
            />
          </View>
        </>
      )}
    </NavBarScrollView>
  );
}

/** A looping carousel counts past its last page, and below 0. */
const pageAt = (progress: number, pages: number) => ((Math.round(progress) % pages) + pages) % pages;

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { paddingBottom: 16 },
    title: { color: colors.text100, marginHorizontal: 20, marginTop: 6 },
    description: { marginHorizontal: 20, marginTop: 10 },
    text: { color: colors.text100 },
    onlyCard: { alignItems: 'center', marginTop: 20 },
    slide: { flex: 1, alignItems: 'center' },
    fullCard: { flex: 1 },
    dots: { alignItems: 'center', marginBottom: 20 },
  });
