import type { StyleProp, ViewStyle } from 'react-native';
import WebView from 'react-native-webview';
import { settings } from '@/settings';

export type WebPageProps = {
  address: string;
  title: string;
  /** Runs in the page once it has loaded. */
  script?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows a web page inside the app. Its videos start without a press, and play inside the page. */
export const WebPage = ({ address, script, style }: WebPageProps) => (
  <WebView
    // Players refuse pages that don't say who embeds them.
    source={{ uri: address, headers: { Referer: settings.siteOrigin } }}
    originWhitelist={['https://*']}
    injectedJavaScript={script && `${script}; true;`}
    mediaPlaybackRequiresUserAction={false}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    style={style}
  />
);
