import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { WebPage } from '@/platform/WebPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { settings } from '@/settings';
import { useFrameSize } from '@/ui/useFrameSize';

/** The player's page would otherwise place its container outside the view. */
const freeContainer = "document.getElementsByClassName('container')[0]?.style.setProperty('position', 'unset')";

/** Ids come from ads: any other characters could change the URL. */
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
        // Shrinks if it doesn't fit below the bar, so that the player's controls stay visible.
        style={{ width, height: height - top - bottom - 10, flexShrink: 1, minHeight: 0 }}
      />
    </NavBarBaseView>
  );
}
