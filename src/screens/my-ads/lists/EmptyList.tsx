/*
 * Fills the place of an empty list with a drawing, a text and one button. The list's `mode` picks
 * an entry of `looks`, which settles the drawing, the translation keys and where the button leads.
 * That is either the tab for adding an ad or a help page.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AdTypeEnum } from '@/common/enums';
import { EmptyElement } from '@/frames/EmptyElement';
import { NoAdsIcon } from '@/frames/NoAdsIcon';
import { themedDrawing } from '@/ui/images/themedDrawing';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import NoDraftAd from './empty/no_draft.svg';
import NoDraftAdDark from './empty/no_draft_dark.svg';
import NoInactiveAd from './empty/no_inactive.svg';
import NoInactiveAdDark from './empty/no_inactive_dark.svg';
import NoPendingAd from './empty/no_pending.svg';
import NoPendingAdDark from './empty/no_pending_dark.svg';
import NoRejectedAd from './empty/no_rejected.svg';
import NoRejectedAdDark from './empty/no_rejected_dark.svg';

/** `topic`: the help page that the button opens; without it, the button starts a new ad. */
const looks = {
  [AdTypeEnum.ACTIVE]: { name: 'active', Drawing: NoAdsIcon, button: 'add_item', type: 'primary', topic: undefined },
  [AdTypeEnum.DRAFT]: {
    name: 'draft',
    Drawing: themedDrawing(NoDraftAd, NoDraftAdDark),
    button: 'add_item',
    type: 'primary',
    topic: undefined,
  },
  [AdTypeEnum.INACTIVE]: {
    name: 'inactive',
    Drawing: themedDrawing(NoInactiveAd, NoInactiveAdDark),
    button: 'add_item',
    type: 'primary',
    topic: undefined,
  },
  [AdTypeEnum.PENDING]: {
    name: 'pending',
    Drawing: themedDrawing(NoPendingAd, NoPendingAdDark),
    button: 'learn_more',
    type: 'highlight',
    topic: 12,
  },
  [AdTypeEnum.REJECTED]: {
    name: 'rejected',
    Drawing: themedDrawing(NoRejectedAd, NoRejectedAdDark),
    button: 'posting_rules',
    type: 'secondary',
    topic: 30,
  },
} as const;

/** Shown in place of a list without ads: says what will be in it, with a button for what to do next. */
export function EmptyList({ mode }: { mode: AdTypeEnum }) {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  // Each mode needs an entry in `looks`, as taking fields from undefined would throw. The themed
  // drawings are made once, when the module loads, so `Drawing` stays the same component between
  // renders and isn't mounted anew.
  const { name, Drawing, button, type, topic } = looks[mode];

  const goOn = () => {
    // For drafts `topic` is undefined, so the button goes to the tab for a new ad. For pending ads
    // it is 12, and the help page with that id opens.
    if (!topic) return openRoute('ItemAddTab');
    // The button's own text becomes the title of the help page.
    openRoute('SettingsNavigator', {
      screen: 'HelpTopicScreen',
      params: { id: topic, navigationTitle: t(button) },
    });
  };

  // `name` completes the translation keys: 'draft' gives `empty_draft_title` and
  // `empty_draft_description`. A new entry in `looks` needs both texts.
  return (
    <View style={styles.page}>
      <EmptyElement icon={<Drawing />} title={t(`empty_${name}_title`)} description={t(`empty_${name}_description`)} />
      <KButton type={type} title={t(button)} onPress={goOn} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: 32 },
  button: { marginTop: 20, marginHorizontal: 20 },
});
