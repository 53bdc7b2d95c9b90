/*
 * Opens the system's share menu with an ad's title and link.
 */
import { Share } from 'react-native';
import type { Id } from '@/api/replies';
import { settings } from '@/settings';

/**
 * The default title keeps "undefined" out of the message.
 */
export function shareItem({ id, title = '' }: { id: Id; title?: string }) {
  // The id is encoded, so a slash in it can't add a part to the path.
  const message = `${title}\n\n${settings.siteOrigin}/item/${encodeURIComponent(id)}`;
  const excludedActivityTypes = ['com.apple.UIKit.activity.PostToTwitter'];
  // Also rejects when the person thinks better of it.
  Share.share({ message, title }, { subject: title, dialogTitle: title, excludedActivityTypes }).catch(() => {});
}
