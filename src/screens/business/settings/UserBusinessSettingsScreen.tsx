/*
 * Draws the business settings menu from groups of rows sent by the server. layOutGroup prepares
 * each group, then a row becomes either a verification block or a plain action row that
 * useOpenBusinessRow handles. The two bottom sheets are opened through refs: one offers the
 * verification, the other lists the reasons of a refusal. The menu is fetched again when the
 * screen regains focus, so edits made on the forms show up here.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGetBusinessSettingsMenuQuery } from '@/api/endpoints/business';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useOpenRoute } from '@/routing/openRoute';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppSelector } from '@/store/hooks';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import {
  BenefitInformationBottomSheet,
  type BenefitInformationHandle,
} from '../verification/BenefitInformationBottomSheet';
import {
  BulletInformationBottomSheet,
  type BulletInformationHandle,
} from '../verification/BulletInformationBottomSheet';
import { BusinessVerificationBlock } from '../verification/BusinessVerificationBlock';
import { useRejectionReasons } from '../verification/useRejectionReasons';
import { useVerificationOffer } from '../verification/useVerificationOffer';
import { type BusinessMenuRow, layOutGroup } from './businessMenu';
import { useOpenBusinessRow } from './useOpenBusinessRow';

/** The settings of a business or a professional, as the server lists them. */
export default function UserBusinessSettingsScreen() {
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  const openRow = useOpenBusinessRow();
  const language = useAppSelector(({ user }) => user.language);
  // The language is the query's argument and so part of its cache key: after a change of language,
  // another entry is used instead of the menu in the old language.
  const request = useGetBusinessSettingsMenuQuery(String(language));
  const offerSheet = useRef<BenefitInformationHandle>(null);
  const reasonsSheet = useRef<BulletInformationHandle>(null);
  const offerVerification = useVerificationOffer(offerSheet);
  const showReasons = useRejectionReasons(reasonsSheet);

  const title = request.data?.title;
  // The server's title replaces the one the screen was opened with. Until it arrives, or if it is
  // empty, the header is left alone. The effect depends on the title string, so a refetch that
  // brings the same title doesn't set it again.
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
  useEffect(() => layoutAnimate(), []);
  // People may come back from a screen on which they have changed something.
  useWhenFocused(() => void request.refetch());

  // company is set just for the verification row, even when the server sends no info for it, so it
  // decides which component is drawn. For the rows a, b and a submitted company, b gets lastRow,
  // and the block below it draws its own separator because it isn't first. Opening the form is
  // passed to offerVerification as a callback, not done at once.
  const drawRow = (row: BusinessMenuRow, position: number) =>
    row.company ? (
      <BusinessVerificationBlock
        key={position}
        rowInfo={row.company}
        showSeparator={!row.isFirst}
        onOpenBottomSheet={() =>
          offerVerification(() =>
            openRoute('UserCompanyVerificationFormScreen', { navigationTitle: row.company?.title }),
          )
        }
        onOpenRejectedBottomSheet={showReasons}
      />
    ) : (
      <KActionRow
        key={position}
        value={row.label}
        separator
        lastRow={row.isLast}
        style={styles.row}
        onPress={() => openRow(row)}
      />
    );

  // Both sheets stay outside RequestPage, so their refs are set while the menu is still loading or
  // being replaced.
  return (
    <>
      <RequestPage request={request} keepsContent={false} backgroundColor={colors.bgSecondary}>
        {({ options = [] }) => (
          <NavBarScrollView backgroundColor={colors.bgSecondary}>
            <View style={styles.menu}>
              {options.map((group, position) => (
                <View key={position}>
                  <KSectionBlock noBorder>{layOutGroup(group).map(drawRow)}</KSectionBlock>
                  {!!group.info && (
                    <KText type="p-xs" style={[styles.note, { color: colors.text400 }]}>
                      {group.info}
                    </KText>
                  )}
                </View>
              ))}
            </View>
          </NavBarScrollView>
        )}
      </RequestPage>
      <BenefitInformationBottomSheet ref={offerSheet} />
      <BulletInformationBottomSheet ref={reasonsSheet} />
    </>
  );
}

const styles = StyleSheet.create({
  menu: { gap: 20, paddingTop: 12 },
  row: { height: 64 },
  note: { marginTop: 8, marginHorizontal: 26 },
});
