/*
 * Lets people choose the sub type, adds it to the step that came with the route, and asks for the
 * next screen.
 */
import { useNavigation } from '@react-navigation/native';
import type { Id } from '@/api/replies';
import type { Navigation } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { KindList } from './KindList';
import { askForNextStep } from './nextStep';

/** The choice of `adSubType`, such as new or used. */
export default function ItemSelectSubTypeScreen() {
  // What remains in `step` is sent on as the posting step, so values that don't belong to it are
  // taken out here.
  const { data, pp, categoryChangeNote, isFromPaidScreen: _, ...step } = useRouteParams<'ItemSelectSubTypeScreen'>();
  const navigation = useNavigation<Navigation>();
  // Without an `adType` the category came directly before, and its longer list of gates still has
  // to be checked.
  const after = step.adType === undefined ? 'category' : 'adType';

  const choose = (adSubType: Id) =>
    askForNextStep(navigation, { ...step, adSubType }, { after, handedOn: { pp, categoryChangeNote } });

  return <KindList kinds={data} onChoose={choose} />;
}
