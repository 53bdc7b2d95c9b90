/*
 * Builds the link to an ad and either opens the system's share menu with it or copies it, with a
 * toast as a sign. Which of the two happens is decided at each press.
 */
import { useTranslation } from 'react-i18next';
import { Share } from 'react-native';
import type { Id } from '@/api/replies';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { hasShareMenu } from '@/platform/shareMenu';
import { settings } from '@/settings';
import { useCopyToClipboard } from '@/ui/notices/useCopyToClipboard';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Shares an ad through other apps; without a share menu, copies the ad's link. */
export function ShareButton({ ad }: { ad?: { id: Id; title?: string } }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const copyToClipboard = useCopyToClipboard();

  // Takes the ad as an argument, so the id is certain to be there. The default keeps a missing
  // title from being written as "undefined".
  const share = ({ id, title = '' }: { id: Id; title?: string }) => {
    // Encoding keeps the id within one part of the path: "a/b" becomes "a%2Fb".
    const address = `${settings.siteOrigin}/item/${encodeURIComponent(id)}`;
    if (!hasShareMenu()) return copyToClipboard({ textToCopy: address, toastMessage: t('link_copied') });
    const excludedActivityTypes = ['com.apple.UIKit.activity.PostToTwitter'];
    // Browsers also reject when people cancel.
    Share.share(
      { message: `${title}\n\n${address}`, title },
      { subject: title, dialogTitle: title, excludedActivityTypes },
    ).catch(() => {});
  };

  // A press does nothing until the ad is known.
  return (
    <NavigationIconButton
      type="share"
      accessibilityLabel={t('share')}
      tintColor={colors.text100}
      onPress={() => ad && share(ad)}
    />
  );
}
