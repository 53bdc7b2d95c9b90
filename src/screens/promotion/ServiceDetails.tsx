/*
 * Shows what the chosen service offers and, where it can be bought, lets the person pick a
 * duration. Everything shown is derived from the choice, and picks are written back to it, so the
 * price and the purchase built on the same choice follow. Both the guest page and the purchase
 * page use it.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { PromotionType } from '@/common/enums';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { buttonTitles } from './buttonTitles';
import { lacksPhoto } from './promotionRules';
import { HomePromotionView } from './services/HomePromotionView';
import { LabelPromotionView } from './services/LabelPromotionView';
import { TopPromotionView } from './services/TopPromotionView';
import type { PromotionChoice } from './usePromotionChoice';

/** The advantages of the chosen service, and its durations. */
export function ServiceDetails({ choice }: { choice: PromotionChoice }) {
  // The selected duration lives in the choice, not in this component, so remounting the details
  // doesn't by itself lose it.
  const { ad, service, canBuy, durations, durationIndex } = choice;
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  // The photo note needs homepage to be exactly the number 0; an undefined value or the text '0'
  // shows no note. It only explains: the button is disabled in PromotionPurchase, which tests
  // lacksPhoto alone. The duration block needs both canBuy and at least one duration, so an empty
  // list leaves no bare heading. By default i18next returns a key it doesn't know unchanged, which
  // is why ready texts can go through the same call as keys.
  return (
    <View style={styles.details}>
      <Benefits choice={choice} />
      {lacksPhoto(ad, service) && ad.homepage === 0 && (
        <View style={styles.note}>
          <KText type="p-sm" style={styles.noteText}>
            {t('homepage_without_photo_error')}
          </KText>
        </View>
      )}
      {canBuy && durations.length > 0 && (
        <View style={styles.durations}>
          <KText type="h-sm" style={styles.text}>
            {t('choose_duration')}
          </KText>
          <SegmentedControl
            // Some durations are translation keys, others are texts already.
            options={durations.map((duration) => ({ title: t(duration as 'days') }))}
            selectedIndex={durationIndex}
            onOptionPress={choice.setDurationIndex}
            backgroundColor={colors.controlDefault}
            selectedBackgroundColor={colors.bgPrimary}
            selectedTextColor={colors.text100}
            optionTextColor={colors.text300}
            containerHeight={48}
            indicatorBorderRadius={10}
            containerBorderRadius={12}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The label view is the fallthrough, so a service added to the enum would end up there unless it
 * gets a branch of its own. Only that view receives the offer and the setters, since the other two
 * need nothing but a title.
 */
function Benefits({ choice: { service, offer, canBuy, chooseLabel, setLabel } }: { choice: PromotionChoice }) {
  const { t } = useTranslation();
  const title = t(buttonTitles[service]);

  if (service === PromotionType.TOP) return <TopPromotionView title={title} />;
  if (service === PromotionType.HOMEPAGE) return <HomePromotionView title={title} />;
  // Without canBuy the label view is still shown, with canAddLabel false. Two callbacks are passed
  // because the choice keeps both a labelId, which is sent with the purchase, and a label, which
  // feeds the changes made after it.
  return (
    <LabelPromotionView
      title={title}
      data={offer}
      canAddLabel={canBuy}
      onLabelSelect={chooseLabel}
      onSelect={setLabel}
    />
  );
}

/**
 * The styles depend on the theme's colours, so they are made by a function and not once for the
 * module.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    details: { gap: 24, marginTop: 24 },
    text: { color: colors.text100 },
    note: { padding: 16, borderRadius: 12, backgroundColor: colors.controlError200 },
    noteText: { color: colors.textError },
    durations: { gap: 12 },
  });
