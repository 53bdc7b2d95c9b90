/*
 * Shows the remaining validity of an active ad and its actions. No button changes the ad here:
 * republish and renew open sheets through refs, and promote opens a screen. All three go through
 * the same check for banned users first.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { useOpenRoute } from '@/routing/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { renewBottomSheetRef, republishBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { actionStyles } from './actionStyles';
import PromoteIcon from './icons/promote.svg';
import RenewIcon from './icons/renew.svg';
import RenewedIcon from './icons/renewed.svg';
import { Validity } from './Validity';

/** How long an active ad stays published, with buttons to republish, renew and promote it. */
export function ActiveActionContainer({ item }: { item: MyItemCardData }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const isBanned = useAppSelector(({ user }) => user.isUserBanned);
  // The two flags are independent: can_republish adds the link and marks the validity as urgent,
  // can_renew changes the look of the renew button.
  const { can_renew, can_republish } = item;

  // Wraps a press handler instead of disabling the button, so banned users learn why nothing
  // happens. A new action should be wrapped as well, or it would skip the check.
  const unlessBanned = (act: () => void) => () => {
    if (isBanned) dispatch(openMessageOverlay({ title: '', body: t('access_restricted') }));
    else act();
  };

  // When can_renew is false the button reads "renewed" and turns grey-toned through
  // controlDefault, but it stays pressable and opens the same sheet.
  return (
    <View style={actionStyles.area}>
      <Validity item={item} isUrgent={!!can_republish} />
      {!!can_republish && (
        <CAction
          hitSlop={12}
          onPress={unlessBanned(() => republishBottomSheetRef.current?.open({ item, isActive: true }))}
          style={styles.republish}
        >
          <KText type="p-xs" style={[styles.link, { color: colors.text100 }]}>
            {t('republish')}
          </KText>
        </CAction>
      )}
      <View style={actionStyles.buttons}>
        <KActionButton
          type="success"
          icon={can_renew ? <RenewIcon /> : <RenewedIcon />}
          title={t(can_renew ? 'renew' : 'renewed')}
          backgroundColor={can_renew ? undefined : colors.controlDefault}
          onPress={unlessBanned(() => renewBottomSheetRef.current?.open({ item }))}
        />
        <KActionButton
          type="secondary"
          icon={<PromoteIcon />}
          title={t('promote')}
          onPress={unlessBanned(() => openRoute('PromotionScreen', { item }))}
        />
      </View>
    </View>
  );
}

/**
 * The link is only as wide as its text, so a tap on the empty space beside it, beyond the hitSlop
 * of 12, doesn't republish.
 */
const styles = StyleSheet.create({
  republish: { alignSelf: 'flex-start', marginTop: 8 },
  link: { textDecorationLine: 'underline' },
});
