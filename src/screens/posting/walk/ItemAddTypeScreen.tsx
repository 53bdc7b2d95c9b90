import { useNavigation } from '@react-navigation/native';
import { getDataMap } from '@/common/getDataMap';
import type { Navigation } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { KindList } from './KindList';
import { openNextStep } from './nextStep';

/** The choice of the type of ad, where the form's definition lists the types. */
export default function ItemAddTypeScreen() {
  const { data, ...step } = useRouteParams<'ItemAddTypeScreen'>();
  const navigation = useNavigation<Navigation>();
  const kinds = Object.entries(getDataMap(data.type?.ad_type?.data)).map(([title, id]) => ({ id, title }));

  return <KindList kinds={kinds} onChoose={(type) => openNextStep(navigation, { ...step, type }, data, 'kind')} />;
}
