import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { WebPage } from '@/platform/WebPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { settings } from '@/settings';
import { useFrameSize } from '@/ui/useFrameSize';

/** In the player's page, its box would otherwise lie outside the view. */
const freeContainer = "document.getElementsByClassName('container')[0]?.style.setProperty('position', 'unset')";

/** Ads bring these ids; nothing else of theirs may get into an address. */
const cleanVideoId = (id: string) => id.replace(/[^\w-]/g, '');

export default function YouTubeViewScreen() {
  const { videoId } = useRouteParams<'YouTubeViewScreen'>();
  const { width, height } = useFrameSize();
  const { top, bottom } = useSafeAreaInsets();

  return (
    <NavBarBaseView showNavbarHeader={false}>
      <WebPage
        address={`${settings.videoPlayerUrl}${cleanVideoId(String(videoId))}?autoplay=1&playsinline=1`}
        title="Video"
        script={freeContainer}
        // Where that doesn't fit below the bar, the player's controls must not lie beyond the edge.
        style={{ width, height: height - top - bottom - 10, flexShrink: 1, minHeight: 0 }}
      />
    </NavBarBaseView>
  );
}
