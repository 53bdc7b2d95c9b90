/*
 * Shows the building blocks of the promotion pages with fixed texts, next to one ad taken from
 * `useSomeAds`. The success screen is put in a box of fixed height so that it fits among the other
 * samples.
 */
import { View } from 'react-native';
import { PostInfo } from '@/screens/promotion/widgets/PostInfo';
import { PromotionInfo } from '@/screens/promotion/widgets/PromotionInfo';
import { SuccessScreen } from '@/screens/promotion/widgets/SuccessScreen';
import { LogoImage } from '@/ui/images/LogoImage';
import { useSomeAds } from '../useSomeAds';

/**
 * Shared by both `PromotionInfo` samples, so they differ only in title, subtitle and pointer
 * colour.
 */
const points = ['Highest priority in search results', 'A yellow background for as long as the service runs'];

/** Components of the pages that sell promotion. */
export default function PromotionSection() {
  // `ad` is undefined while the list is empty, and `PostInfo` is rendered with it even then.
  const [ad] = useSomeAds();

  return (
    <View style={{ gap: 12 }}>
      <PostInfo item={ad} />
      <PostInfo item={{ title: 'An ad without a picture, and with a title too long for its line' }} />
      <PromotionInfo title="Place on Homepage" titleType="h-sm" points={points} />
      <PromotionInfo
        title="Add to Top"
        titleType="h-md"
        subTitle="Your ad stands in a section of its own, above all others of its category."
        points={points}
        pointerColor="#FFBD00"
      />
      <View style={{ height: 420 }}>
        <SuccessScreen image={<LogoImage width={160} height={60} />} title="Your ad was added to top." />
      </View>
    </View>
  );
}
