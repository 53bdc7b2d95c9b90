/*
 * Shows a wide picture whose press opens an ad or, failing that, an address.
 */
import { useTranslation } from 'react-i18next';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import type { Id } from '@/api/replies';
import { openAddress } from '@/platform/openAddress';
import { CachedImage } from '@/ui/images/CachedImage';
import { CAction } from '@/ui/buttons/CAction';
import { useFrameSize } from '@/ui/useFrameSize';

type ItemBannerProps = NonNullable<ItemViewData['banner']> & { openAd: (id: Id) => void };

const PICTURE = 1;

/** A picture that leads to another ad or out of the app. */
export function ItemBanner({ type, image, post_id: adId = 0, url, openAd }: ItemBannerProps) {
  const { t } = useTranslation();
  const { width } = useFrameSize();
  // The id may be text or a number: '12' counts as an ad, while 0, a missing id or text that isn't
  // a number doesn't.
  const hasAd = Number(adId) > 0;
  // A banner of another type, or one that leads nowhere, takes no room.
  if (Number(type) !== PICTURE || !(hasAd || url)) return null;

  const open = () => {
    // The ad wins if both targets are given. A failure to open the address is ignored, without a
    // message.
    if (hasAd) openAd(adId);
    else if (url) openAddress(url).catch(() => {});
  };

  // On a width of 400 the picture is 384 by 56.
  return (
    <CAction
      accessibilityLabel={url || t('advertisement')}
      onPress={open}
      style={{ alignSelf: 'center', marginTop: 8, marginBottom: 12 }}
    >
      <CachedImage source={{ uri: image }} style={{ width: width - 16, height: 0.14 * width, borderRadius: 6 }} />
    </CAction>
  );
}
