import { useNavigation } from '@react-navigation/native';
import type { Id } from '@/api/replies';
import type { Navigation } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { KindList } from './KindList';
import { askForNextStep } from './nextStep';

/** What kind of thing it is: new or used, say. */
export default function ItemSelectSubTypeScreen() {
  const { data, pp, categoryChangeNote, isFromPaidScreen: _, ...step } = useRouteParams<'ItemSelectSubTypeScreen'>();
  const navigation = useNavigation<Navigation>();
  const after = step.adType === undefined ? 'category' : 'adType';

  const choose = (adSubType: Id) =>
    askForNextStep(navigation, { ...step, adSubType }, { after, handedOn: { pp, categoryChangeNote } });

  return <KindList kinds={data} onChoose={choose} />;
}
