import { ThemeProvider } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetStoryQuery } from '@/api/endpoints/item';
import type { StoryData } from '@/api/endpoints/StoryData';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { Page } from '@/frames/Page';
import { PageCloseButton } from '@/frames/PageCloseButton';
import { usePageBack } from '@/frames/usePageBack';
import { INITIAL_LARGE_HEADER_HEIGHT, useNavBar } from '@/frames/useNavBar';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getThemeOn } from './getThemeOn';
import Chart from './chart.svg';
import { StoryArticle } from './StoryArticle';
import { StoryGrid, StorySections } from './StoryCollection';
import { StoryHeader } from './StoryHeader';

/** A promotional page that the marketplace composed: an article, or a collection of ads. */
export default function StoryViewScreen() {
  const { id } = useRouteParams<'StoryViewScreen'>();
  const { data: story } = useGetStoryQuery({ id });

  // Nothing else leads away while the story loads, or when there is none.
  usePageBack();
  useEffect(() => layoutAnimate(), []);

  if (!story) return <Page type="loading" color="content" />;
  if (story.message) return <NoItemsInfoElement icon={Chart} title={story.message} />;
  return <Story story={story} />;
}

function Story({ story }: { story: StoryData }) {
  const theme = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { scrollNavbar, setLargeHeaderHeight } = useNavBar();
  const [selectedTab, selectTab] = useState<string>();

  // The page that stood here while the screen itself was loading had a large title.
  const forgetLargeTitle = useEffectEvent(() => setLargeHeaderHeight(INITIAL_LARGE_HEADER_HEIGHT));
  useLayoutEffect(() => forgetLargeTitle(), []);

  const background = story.header_background_color;
  const header = <StoryHeader story={story} selectedTab={selectedTab} selectTab={selectTab} />;
  const scrolling = {
    onScroll: scrollNavbar,
    scrollEventThrottle: 16,
    bounces: false,
    overScrollMode: 'never',
  } as const;

  return (
    // The bar has the story's colour, which knows nothing of the person's theme.
    <ThemeProvider value={getThemeOn(background, theme)}>
      <NavBarBaseView
        title={story.header_title}
        showNavbarHeader={false}
        leftComponent={<View />}
        rightComponent={<PageCloseButton />}
        backgroundColor={theme.colors.bgPrimary}
        containerStyle={background ? { backgroundColor: background } : undefined}
      >
        <ThemeProvider value={theme}>
          {story.has_collection !== 1 && (
            <ScrollView {...scrolling} contentContainerStyle={{ paddingBottom: bottom }}>
              {header}
              {!!story.article && <StoryArticle story={story} article={story.article} />}
            </ScrollView>
          )}
          {story.has_collection === 1 && story.list_type === 0 && (
            <StoryGrid {...scrolling} ads={story.list ?? []} header={header} />
          )}
          {story.has_collection === 1 && story.list_type === 1 && (
            <StorySections {...scrolling} sections={story.list ?? []} selectedTab={selectedTab} header={header} />
          )}
        </ThemeProvider>
      </NavBarBaseView>
    </ThemeProvider>
  );
}
