/*
 * Shows a company's verification as a titled block whose content depends on the status in
 * `rowInfo.type`. `useVerificationState` picks that content, a chip or a button, and the block
 * adds the title and an optional line above. What a press does depends on the state: it opens the
 * form directly, or hands over to a callback of the parent, which owns the sheets. A status
 * without content makes the whole block disappear.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BusinessVerificationRowInfo } from '@/api/endpoints/BusinessSettingsMenuData';
import { AccountType, BusinessVerificationStatus } from '@/common/enums';
import { useOpenRoute } from '@/routing/openRoute';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedChip } from '@/screens/ad/people/VerifiedChip';
import { useAppSelector } from '@/store/hooks';
import { Chip } from '@/ui/buttons/Chip';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import PendingModerationIcon from './pending_moderation.svg';
import RejectedModerationIcon from './rejected_moderation.svg';
import { VerificationButton } from './VerificationButton';

type BusinessVerificationBlockProps = {
  rowInfo: BusinessVerificationRowInfo;
  /** Called to start a verification that hasn't begun. */
  onOpenBottomSheet?: () => void;
  /** Shows why the company was refused; `startOver` opens the form again. */
  onOpenRejectedBottomSheet?: (reasons: string[], startOver: () => void) => void;
  showSeparator?: boolean;
};

/** The state of a company's verification, and the button for the next step. */
export function BusinessVerificationBlock({ showSeparator, ...props }: BusinessVerificationBlockProps) {
  const { colors } = useAppTheme();
  // Called as a hook rather than drawn as a component, because the block must know whether there
  // is content. An element would be truthy even if it drew nothing, and the title would then stand
  // alone.
  const state = useVerificationState(props);

  return (
    state && (
      <View style={[styles.block, showSeparator && { borderTopWidth: 1, borderTopColor: colors.border100 }]}>
        <KText type="p-lg" style={{ color: colors.text100 }}>
          {props.rowInfo.title}
        </KText>
        {state}
      </View>
    )
  );
}

function useVerificationState({
  rowInfo,
  onOpenBottomSheet,
  onOpenRejectedBottomSheet,
}: BusinessVerificationBlockProps): ReactNode {
  const { type, title, subtitle, show_subtitle, isVerifiedBadgeInvalid, rejection_reasons } = rowInfo;
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const user = useAppSelector((state) => state.user);
  const openRoute = useOpenRoute();
  const explain = useVerifiedDialog();
  // Drafts open the form straight away with this; a refused company gets it as `startOver`, to be
  // called from the sheet.
  const openForm = () => openRoute('UserCompanyVerificationFormScreen', { navigationTitle: title });

  switch (type) {
    case BusinessVerificationStatus.APPROVED: {
      // Either flag is enough: with `isVerifiedBadgeInvalid` false and `show_subtitle` true the
      // chip is still drawn as invalid, and it loses its press, so the explanation can't be
      // opened. The subtitle below depends only on having text.
      const isInvalid = !!(isVerifiedBadgeInvalid || show_subtitle);
      return (
        <>
          <VerifiedChip
            accountType={AccountType.BUSINESS}
            isVerifiedBadgeInvalid={isInvalid}
            onPress={isInvalid ? undefined : () => explain({ accountType: AccountType.BUSINESS, user })}
            style={styles.chip}
          />
          {!!subtitle && (
            <KText type="p-xxs" style={{ color: colors.text300 }}>
              {subtitle}
            </KText>
          )}
        </>
      );
    }
    // Both callbacks are optional; without `onOpenBottomSheet` the button still shows, but a press
    // does nothing.
    case BusinessVerificationStatus.NEEDS_VERIFICATION:
      return (
        <VerificationButton
          title={t('business_verify_now')}
          color={colors.indigo200}
          onPress={() => onOpenBottomSheet?.()}
        />
      );
    case BusinessVerificationStatus.DRAFT:
      return (
        <VerificationButton title={t('complete_company_verification')} color={colors.indigo200} onPress={openForm} />
      );
    case BusinessVerificationStatus.SUBMITTED:
      return (
        <Chip
          config={{
            backgroundColor: '#FFF4D3',
            textColor: CHIP_TEXT,
            text: t('pending_moderation'),
            icon: <PendingModerationIcon />,
          }}
          style={styles.chip}
        />
      );
    // The row's own reasons come first, then the user's, then an empty list. As `??` passes over
    // only null and undefined, an empty list in the row is kept and the user's reasons aren't
    // consulted.
    case BusinessVerificationStatus.REJECTED:
      return (
        <Chip
          config={{
            backgroundColor: '#FFE9DF',
            textColor: CHIP_TEXT,
            text: t('request_declined'),
            icon: <RejectedModerationIcon />,
          }}
          onPress={() => onOpenRejectedBottomSheet?.(rejection_reasons ?? user.rejection_reasons ?? [], openForm)}
          style={styles.chip}
        />
      );
    // Null, not an empty fragment: the block tests this value to decide whether to draw its frame
    // and title.
    default:
      return null;
  }
}

/** The same in both themes, like the chip's background. */
const CHIP_TEXT = '#0E0F21';

const styles = StyleSheet.create({
  block: { width: '100%', gap: 12, paddingVertical: 16 },
  chip: { alignSelf: 'flex-start' },
});
