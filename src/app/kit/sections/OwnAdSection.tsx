/*
 * Lists the user's ads by status, each opening its editor, below a row for every category in which
 * a new ad can be started. The parent runs the five list queries and hands each result to an
 * `OwnAds` block along with the mode that `editAd` needs. `NewAds` works on its own from the
 * category tree in the app's initial data.
 */
import { View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { myItemsApi } from '@/api/endpoints/myItems';
import { AdTypeEnum } from '@/common/enums';
import { useOpenRoute } from '@/routing/openRoute';
import { hasChildren } from '@/store/categoryTree';
import { useEditAd } from '@/screens/my-ads/useEditAd';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const { getActiveItems, getDraftItems, getInactiveItems, getPendingItems, getRejectedItems } = myItemsApi.endpoints;

/** The ads of whoever is signed in, to be edited; "Session" signs in. */
export default function OwnAdSection() {
  // Makes each query fetch again on mount even when a cached list exists, so an ad edited
  // elsewhere shows its present state after coming back to a fresh mount.
  const fresh = { refetchOnMountOrArgChange: true };
  // The five hooks run inside the array literal, in the same order on each render; making an entry
  // conditional would break the rules of hooks. Only page 1 of each list is requested.
  const lists = [
    { title: 'Active', mode: AdTypeEnum.ACTIVE, ...getActiveItems.useQuery({ pg: 1 }, fresh) },
    { title: 'Drafts', mode: AdTypeEnum.DRAFT, ...getDraftItems.useQuery({ pg: 1 }, fresh) },
    { title: 'Inactive', mode: AdTypeEnum.INACTIVE, ...getInactiveItems.useQuery({ pg: 1 }, fresh) },
    { title: 'In moderation', mode: AdTypeEnum.PENDING, ...getPendingItems.useQuery({ pg: 1 }, fresh) },
    { title: 'Rejected', mode: AdTypeEnum.REJECTED, ...getRejectedItems.useQuery({ pg: 1 }, fresh) },
  ];

  return (
    <View style={{ gap: 20 }}>
      <NewAds />
      {lists.map(({ title, mode, data }) => (
        <OwnAds key={title} title={title} mode={mode} ads={data?.list ?? []} />
      ))}
    </View>
  );
}

/** A form for each category. */
function NewAds() {
  const openRoute = useOpenRoute();
  const { data } = useGetAppInitQuery({});
  // Empty until the data arrives, so no rows show at first. The filter below keeps leaf categories
  // only, and `Number(id)` drops ids that are zero or not numeric.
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

function OwnAds({ title, mode, ads }: { title: string; mode: AdTypeEnum; ads: MyItemCardData[] }) {
  const { colors } = useAppTheme();
  const editAd = useEditAd();

  return (
    <View>
      <KText type="h-md" style={{ color: colors.text100 }}>
        {title}
      </KText>
      {ads.map((ad) => (
        <KActionRow key={ad.id} label={ad.title ?? ''} onPress={() => editAd(ad, mode)} />
      ))}
    </View>
  );
}
