/*
 * Decides whether a place on the homepage is presented for purchase or only explained. An active
 * place or one with a price goes to HomepagePurchase; otherwise a message tells the state, with a
 * button to a help topic unless the status is PLACED.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BusinessHomepageInfo, HomepagePlacementReply } from '@/api/endpoints/BusinessHomepageInfo';
import { HomepagePlacementStatus } from '@/common/enums';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import { HomepagePurchase } from './HomepagePurchase';
import { InfoMessage } from './InfoMessage';

/**
 * The help topic to open when the info names none.
 */
const ABOUT_PLACEMENT = 43;

type HomepagePlacementProps = {
  info: BusinessHomepageInfo;
  reloadOffer: () => Promise<{ error?: unknown }>;
  onBought: (reply: HomepagePlacementReply) => void;
  onClose: () => void;
};

/** The offer for a place on the homepage, or the state of one already requested. */
export function HomepagePlacement({ info, reloadOffer, onBought, onClose }: HomepagePlacementProps) {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const { title, description, status, active, params, help_topic_id } = info;

  // The info that the sheet builds after a purchase has neither `active` nor a price, so it passes
  // this line and is shown as a message.
  if (active || params?.price) return <HomepagePurchase {...{ info, reloadOffer, onBought }} />;

  const learnMore = () => {
    onClose();
    openRoute('SettingsNavigator', {
      screen: 'HelpTopicScreen',
      params: { id: help_topic_id || ABOUT_PLACEMENT, navigationTitle: t('learn_more') },
    });
  };

  return (
    <View style={styles.content}>
      <InfoMessage title={title} description={description} status={status} />
      {status !== HomepagePlacementStatus.PLACED && (
        <KButton type="tertiary" title={t('learn_more')} style={styles.button} onPress={learnMore} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingBottom: 24 },
  button: { marginTop: 20 },
});
