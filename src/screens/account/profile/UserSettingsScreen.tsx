/*
 * Puts the profile page together: blocks of rows, a save button below them and the two sheets that
 * rows can open. `useProfile` holds the settings and the unsaved edits, and `useVerifications`
 * gets its `reload` so that a verification can fetch the new state. Settings pass through
 * `getProfileBlocks` into blocks, lose the rows that shouldn't be seen and are drawn one by one by
 * `ProfileRow`. An error from the identity service replaces the whole page, save button included.
 */
import { Fragment, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UserSettingsData, UserSettingsRow } from '@/api/endpoints/UserSettingsData';
import { AccountType } from '@/common/enums';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useBottomEdge } from '@/frames/useBottomEdge';
import { useNavBar } from '@/frames/useNavBar';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import {
  BulletInformationBottomSheet,
  type BulletInformationHandle,
} from '@/screens/business/verification/BulletInformationBottomSheet';
import { getGroupedVerificationRows } from '@/screens/business/verification/getGroupedVerificationRows';
import { useRejectionReasons } from '@/screens/business/verification/useRejectionReasons';
import { useAppSelector } from '@/store/hooks';
import { KButton } from '@/ui/buttons/KButton';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { IdentityError } from './IdentityError';
import { ProfileRow } from './ProfileRow';
import { getProfileBlocks } from './profileRules';
import { useProfile } from './useProfile';
import { useVerifications } from './useVerifications';

/** The person's profile, with links to their other settings. */
export default function UserSettingsScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  const bottomEdge = useBottomEdge();
  const profile = useProfile();
  const verifications = useVerifications(profile.reload);
  // Taken from the store and not from the loaded settings, so it is known before they arrive.
  const isCompany = useAppSelector(({ user }) => user.account_type === AccountType.BUSINESS);
  // One sheet serves every row with rejection reasons; `useRejectionReasons` fills and opens it
  // through this ref.
  const reasonsSheet = useRef<BulletInformationHandle>(null);
  const showReasons = useRejectionReasons(reasonsSheet);

  // The key is passed in because rows are drawn both directly and inside a nested list, where the
  // outer and inner positions are joined, as in `2-0`.
  const drawRow = (row: UserSettingsRow, lastRow: boolean, key: string) => (
    <ProfileRow key={key} {...{ row, lastRow, profile, verifications }} onShowReasons={showReasons} />
  );

  /** Companies are verified in another row. Without the identity SDK, an unverified person's row could do nothing. */
  const isDrawn = ({ type, value }: UserSettingsRow) =>
    type !== 'verification' || (!isCompany && !!(value || verifications.proveIdentity));

  // Hidden rows are removed before positions are compared, so the last visible row is the one
  // marked as last. If a company's block has a name and a `verification` row, only the name
  // remains, and its position 0 equals 1 - 1. A block with nothing left returns null, since an
  // empty section would still take up a gap. A row whose `data` is an array stands for its inner
  // rows, which are filtered and counted in the same way.
  const drawBlock = (block: UserSettingsRow[], place: number) => {
    const rows = block.filter(isDrawn);
    if (!rows.length) return null;
    // Needs the filtered rows, because `draw` is later called with positions in that list.
    const draw = getGroupedVerificationRows(rows, drawRow);
    return (
      <KSectionBlock key={place} noBorder noBackground={rows.some(({ type }) => type === 'avatar')}>
        {rows.map((row, position) =>
          Array.isArray(row.data) ? (
            <Fragment key={position}>
              {row.data
                .filter(isDrawn)
                .map((inner, index, { length }) => drawRow(inner, index === length - 1, `${position}-${index}`))}
            </Fragment>
          ) : (
            draw(row, position, position === rows.length - 1)
          ),
        )}
      </KSectionBlock>
    );
  };

  // Passed to `RequestPage` as a function, so it runs with settings that are there. The top
  // padding moves the first block below the large header. Saving is disabled while the name is
  // empty or just spaces: `'  '` trims to an empty string.
  const drawProfile = (settings: UserSettingsData) => (
    <View style={[styles.page, { backgroundColor: colors.bgSecondary }]}>
      <NavBarKeyboardAwareScrollView
        backgroundColor={colors.bgSecondary}
        keyboardShouldPersistTaps="handled"
        needExtraTabBarHeight={false}
        contentContainerStyle={[styles.content, { paddingTop: largeHeaderHeight + 12 }]}
      >
        {getProfileBlocks(settings).map(drawBlock)}
      </NavBarKeyboardAwareScrollView>
      <View style={[styles.footer, { paddingBottom: bottomEdge + 20 }]}>
        <KButton
          type="primary"
          title={t('save')}
          isDisabled={!String(profile.values.name ?? '').trim()}
          onPress={profile.save}
        />
      </View>
    </View>
  );

  // Both sheets stand outside the choice between error and profile, so they stay mounted and their
  // refs keep working when the page below them is swapped or reloads.
  return (
    <>
      {verifications.identityError ? (
        <IdentityError message={verifications.identityError} />
      ) : (
        <RequestPage request={profile.request} backgroundColor={colors.bgSecondary}>
          {drawProfile}
        </RequestPage>
      )}
      <LocationSelectorBottomSheet />
      <BulletInformationBottomSheet ref={reasonsSheet} />
    </>
  );
}

/**
 * The page takes the full height, which keeps the footer at the bottom while the rows scroll above
 * it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, paddingBottom: 20 },
  footer: { paddingHorizontal: 12, paddingTop: 12 },
});
