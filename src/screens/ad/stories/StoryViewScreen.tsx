/*
 * Loads the story named by the route's id and hands the reply to Story, which picks one of the
 * layouts: an article unless has_collection is 1, otherwise a grid for list_type 0 or sections for
 * list_type 1. The same header element and scroll settings go to whichever layout is drawn. Story
 * also owns the selected tab, which the header changes and the sections read.
 */
import { ThemeProvider } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetStoryQuery } from '@/api/endpoints/item';
import type { StoryData } from '@/api/endpoints/StoryData';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { PageStatusBar } from '@/frames/PageStatusBar';
import { RequestPage } from '@/frames/RequestPage';
import { useNavBar } from '@/frames/useNavBar';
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
  const request = useGetStoryQuery({ id });

  // The empty dependency list ties this to mounting; later renders, such as the one when the reply
  // arrives, don't run it again.
  useEffect(() => layoutAnimate(), []);

  return (
    <RequestPage
      request={request}
      back="close"
      noticeOf={({ message }) => message && <NoItemsInfoElement icon={Chart} title={message} />}
    >
      {(story) => <Story story={story} />}
    </RequestPage>
  );
}

function Story({ story }: { story: StoryData }) {
  const theme = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { scrollNavbar } = useNavBar();
  // Undefined until a tab is chosen. The state lives here because StoryHeader sets it and
  // StorySections, its sibling in the tree, needs it.
  const [selectedTab, selectTab] = useState<string>();

  // The bar has the story's colour, whatever the person's theme.
  const background = story.header_background_color;
  // A light colour gives LightTheme and a dark one DarkTheme: '#ffffff' weighs 255, above the
  // limit of 150, while '#0000ff' weighs 0.11 * 255, about 28. A missing or unreadable colour
  // leaves the person's own theme.
  const barTheme = getThemeOn(background, theme);
  const header = <StoryHeader story={story} selectedTab={selectedTab} selectTab={selectTab} />;
  // The 16 is in milliseconds, about one event per frame at 60 frames a second, so that the bar
  // keeps up with the content. `bounces` acts on iOS and `overScrollMode` on Android. Without `as
  // const`, 'never' would widen to string and no longer fit the prop's type.
  const scrolling = {
    onScroll: scrollNavbar,
    scrollEventThrottle: 16,
    bounces: false,
    overScrollMode: 'never',
  } as const;

  // The two providers are nested on purpose: the outer one gives the bar and its close button the
  // theme that suits the story's colour, the inner one puts the person's theme back for the
  // content.
  return (
    <ThemeProvider value={barTheme}>
      <PageStatusBar dark={barTheme.dark} />
      <NavBarBaseView
        title={story.header_title}
        showNavbarHeader={false}
        isTitleRepeated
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
