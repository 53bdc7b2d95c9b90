import { getDataMap } from '@/common/getDataMap';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { KindList } from './KindList';

/** The kind of ad, where the form itself tells which there are. */
export default function ItemAddTypeScreen() {
  const params = useRouteParams<'ItemAddTypeScreen'>();
  const openRoute = useOpenRoute();
  const kinds = Object.entries(getDataMap(params.data.type?.ad_type?.data)).map(([title, id]) => ({ id, title }));

  return <KindList kinds={kinds} onChoose={(type) => openRoute('ItemAddScreen', { ...params, type })} />;
}
