/*
 * Lets people choose the ad type and adds it to the step. If the category has sub types, their
 * screen comes next and asks for the definition; otherwise that happens here.
 */
import { useNavigation } from '@react-navigation/native';
import type { Id } from '@/api/replies';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { KindList } from './KindList';
import { askForNextStep } from './nextStep';

/** The choice of `adType`, such as sale or rent, in categories whose form depends on it. */
export default function ItemSelectTypeScreen() {
  const { data, subTypes, pp, categoryChangeNote, ...step } = useRouteParams<'ItemSelectTypeScreen'>();
  const navigation = useNavigation<Navigation>();
  // These two travel beside the step, through the sub type screen too, until `keepHandedOn` adds
  // them to the loaded definition.
  const handedOn = { pp, categoryChangeNote };

  const choose = (adType: Id) => {
    const next = { ...step, adType };
    if (subTypes) return openRoute(navigation, 'ItemSelectSubTypeScreen', { ...next, ...handedOn, data: subTypes });
    return askForNextStep(navigation, next, { after: 'adType', handedOn });
  };

  return <KindList kinds={data} onChoose={choose} />;
}
