/*
 * Draws the lower part of an inactive ad's card: a line about its term and a row of buttons.
 * `is_expired` decides both, switching the line between an expiry notice and the ordinary term,
 * and the second button between republishing and activating. The buttons do nothing themselves but
 * hand the ad to the callbacks in `actions`.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { InfoTooltipButton } from '@/ui/tooltips/InfoTooltipButton';
import { useTooltip } from '@/ui/tooltips/useTooltip';
import { actionStyles } from './actionStyles';
import ActivateIcon from './icons/activate.svg';
import CalendarIcon from './icons/calendar.svg';
import DeleteIcon from './icons/delete.svg';
import { Validity } from './Validity';

type InactiveActionContainerProps = {
  item: MyItemCardData;
  /**
   * Names just the callbacks used here, so the card can pass its larger set of actions as it is.
   */
  actions: Record<'askToDelete' | 'askToActivate' | 'republish', (ad: MyItemCardData) => void>;
};

/** The term of an inactive ad, with buttons to delete it or publish it again. */
export function InactiveActionContainer({ item, actions }: InactiveActionContainerProps) {
  const { t } = useTranslation();
  // Deleting is offered in each case. An ad that hasn't expired can be activated, whatever
  // `can_republish` says; an expired one can be republished if `can_republish` is set, and
  // otherwise has the delete button alone.
  const { is_expired, can_republish } = item;

  return (
    <View style={actionStyles.area}>
      {is_expired ? <Expiry date={item.expired_date} /> : <Validity item={item} />}
      <View style={actionStyles.buttons}>
        <KActionButton
          type="error"
          icon={<DeleteIcon />}
          title={t('delete')}
          onPress={() => actions.askToDelete(item)}
        />
        {!is_expired && (
          <KActionButton
            type="secondary"
            icon={<ActivateIcon />}
            title={t('activate')}
            onPress={() => actions.askToActivate(item)}
          />
        )}
        {!!is_expired && !!can_republish && (
          <KActionButton
            type="secondary"
            icon={<CalendarIcon />}
            title={t('republish')}
            numberOfLines={1}
            onPress={() => actions.republish(item)}
          />
        )}
      </View>
    </View>
  );
}

function Expiry({ date }: { date?: string }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { close } = useTooltip();
  // Returns `close` without calling it, in the form of an effect's cleanup.
  useWhenFocused(() => close);

  return (
    <View style={styles.expiry}>
      <KText type="p-xs" style={[styles.expired, { color: colors.textError }]}>
        {t('ad_has_expired', { expired: date })}
      </KText>
      <InfoTooltipButton text={t('expired_tooltip')} />
    </View>
  );
}

/**
 * `flexShrink` lets a long text wrap instead of pushing the tooltip button out of the row.
 */
const styles = StyleSheet.create({
  expiry: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  expired: { flexShrink: 1 },
});
