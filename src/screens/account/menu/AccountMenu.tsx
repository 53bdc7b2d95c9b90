/*
 * Lays out the account menu as a scroll view under an absolutely placed header. The header
 * measures itself and stores its height through `useNavBar`; this component reads the value back
 * to pad the content, to place the refresh control and to decide when the veil may go. The profile
 * card and the account-type card form one block at the top, and the sections of `accountData`
 * follow as cards of their own. Row presses and the top-up press leave through the callbacks in
 * the props.
 */
import { RefreshControl, StyleSheet, View } from 'react-native';
import type { AccountMenuData } from '@/api/endpoints/AccountMenuData';
import { FollowedScrollView } from '@/frames/FollowedScrollView';
import { Loading } from '@/frames/Loading';
import { INITIAL_LARGE_HEADER_HEIGHT, useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { AccountMenuCard } from './AccountMenuCard';
import { AccountScreenHeader } from './AccountScreenHeader';
import { ProfileCard } from './ProfileCard';

type AccountMenuProps = {
  menu: AccountMenuData;
  /**
   * Gets the key of the pressed row or, for the ads card, the key of the section itself.
   */
  openRow: (key: string) => void;
  onAddFunds: () => void;
  onRefresh: () => void;
};

export function AccountMenu({ menu, openRow, onAddFunds, onRefresh }: AccountMenuProps) {
  const styles = useStyles(makeStyles);
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  // The stored height must exceed the initial constant, not just equal it, before the veil is
  // taken away.
  const isHeaderMeasured = largeHeaderHeight > INITIAL_LARGE_HEADER_HEIGHT;
  const { personalData, businessData, accountData } = menu;
  // Without this section the divider and the second card are left out, and the profile card fills
  // the block alone.
  const accountType = personalData?.accountTypeData;
  const card = { menu, openRow, onAddFunds };

  return (
    <View style={styles.page}>
      <AccountScreenHeader personalData={personalData} businessData={businessData} />
      <FollowedScrollView
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          styles.content,
          { paddingTop: largeHeaderHeight + 16, paddingBottom: tabBarHeight + 16 },
        ]}
        refreshControl={
          // No spinner: the old menu stays while it reloads.
          <RefreshControl
            refreshing={false}
            tintColor="#ccc"
            title=""
            progressViewOffset={largeHeaderHeight}
            onRefresh={onRefresh}
          />
        }
      >
        <View style={styles.person}>
          <ProfileCard menu={menu} />
          {accountType && (
            <>
              <View style={styles.divider}>
                <View style={styles.line} />
              </View>
              <AccountMenuCard section={accountType} {...card} />
            </>
          )}
        </View>
        {accountData?.map((section, position) => (
          <AccountMenuCard key={`${section.key}${position}`} section={section} {...card} />
        ))}
      </FollowedScrollView>
      {/* Covers the cards until the header's height is known; otherwise they would jump. */}
      {!isHeaderMeasured && (
        <View style={styles.veil}>
          <Loading />
        </View>
      )}
    </View>
  );
}

/**
 * `person` clips its children to one rounded shape, so the profile card, the line and the
 * account-type card look like a single card. The veil fills the page and comes after the scroll
 * view, so it lies over the cards, while the header's own `zIndex` keeps that above the veil.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgSecondary },
    content: { gap: 16, paddingHorizontal: 16 },
    person: { borderRadius: 20, overflow: 'hidden' },
    divider: { paddingHorizontal: 20, backgroundColor: colors.bgPrimary },
    line: { height: 1, backgroundColor: colors.border100 },
    veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.bgSecondary },
  });
