import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { useLazyGetItemAddInfoQuery } from '@/api/endpoints/posting';
import { AdTypeEnum } from '@/common/enums';
import { editAd } from '@/routing/editAd';
import { type Navigation, useOpenRoute } from '@/routing/openRoute';
import { hasChildren } from '@/screens/filters/categoryTree';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const { getActiveItems, getDraftItems, getInactiveItems, getPendingItems, getRejectedItems } = myItemsApi.endpoints;

/** The ads of whoever is signed in, to be edited; "Session" signs in. */
export default function OwnAdSection() {
  const fresh = { refetchOnMountOrArgChange: true };
  const lists = [
    { title: 'Active', mode: AdTypeEnum.ACTIVE, ...getActiveItems.useQuery({}, fresh) },
    { title: 'Drafts', mode: AdTypeEnum.DRAFT, ...getDraftItems.useQuery({}, fresh) },
    { title: 'Inactive', mode: AdTypeEnum.INACTIVE, ...getInactiveItems.useQuery({}, fresh) },
    { title: 'In moderation', mode: AdTypeEnum.PENDING, ...getPendingItems.useQuery({}, fresh) },
    { title: 'Rejected', mode: AdTypeEnum.REJECTED, ...getRejectedItems.useQuery({}, fresh) },
  ];

  return (
    <View style={{ gap: 20 }}>
      <NewAds />
      {lists.map(({ title, mode, data }) => (
        <OwnAds key={title} title={title} mode={mode} ads={(data?.list ?? []) as ItemCardData[]} />
      ))}
    </View>
  );
}

/** A form for each category. */
function NewAds() {
  const openRoute = useOpenRoute();
  const { data } = useGetAppInitQuery({});
  const tree = data?.categories ?? {};

  return (
    <View>
      {Object.values(tree)
        .flat()
        .filter(({ id }) => Number(id) && !hasChildren(tree, id))
        .map(({ id, title }) => (
          <KActionRow key={id} label={`New: ${title}`} onPress={() => openRoute('ItemAddScreen', { categoryId: id })} />
        ))}
    </View>
  );
}

function OwnAds({ title, mode, ads }: { title: string; mode: AdTypeEnum; ads: ItemCardData[] }) {
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  const { data: appInit } = useGetAppInitQuery({});
  const [getItemAddInfo] = useLazyGetItemAddInfoQuery();

  return (
    <View>
      <KText type="h-md" style={{ color: colors.text100 }}>
        {title}
      </KText>
      {ads.map((ad) => (
        <KActionRow
          key={ad.id}
          label={ad.title ?? ''}
          onPress={() => editAd(navigation, { ...ad, category_id: ad.category_id ?? 0 }, mode, appInit, getItemAddInfo)}
        />
      ))}
    </View>
  );
}
