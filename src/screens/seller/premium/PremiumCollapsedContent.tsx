/*
 * Shows a business's name, its badge and the search and filter icons in one row, or the search
 * field in search mode. Two kinds of change work together here: animated styles from the parent
 * move and fade the row with the scroll, while a React state switches once between the large and
 * the small layout at `collapsedAt`. The parent measures the header in its large layout, so the
 * small one has to wait until `isMeasured`.
 */
import { StyleSheet, View } from 'react-native';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import { AccountType } from '@/common/enums';
import { outOfReach } from '@/platform/outOfReach';
import { isBusinessAccount } from '@/screens/ad/people/isAccountVerified';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { InlineSearch, type InlineSearchProps } from './InlineSearch';
import { NAME_SHIFT } from './headerRules';
import type { MovedStyle } from './MovedStyle';
import { Moving } from './Moving';
import { SearchAndFilters } from './SearchAndFilters';
import { useHasScrolledPast } from './useHasScrolledPast';

type PremiumCollapsedContentProps = InlineSearchProps & {
  user: SellerData;
  /** The scroll offset from which on the row has its small layout. */
  collapsedAt: number;
  /** False while the open header is being measured: the row then has its large layout. */
  isMeasured: boolean;
  nameRowStyle: MovedStyle;
  /**
   * Fades the icons in after the layout has switched: for a header 700 high, the switch is at 385
   * and they are opaque at 520.
   */
  iconsStyle: MovedStyle;
};

/** The row that stays in the collapsed header: the name with the search and filter icons, or the search field. */
export function PremiumCollapsedContent({
  user,
  collapsedAt,
  isMeasured,
  nameRowStyle,
  iconsStyle,
  ...search
}: PremiumCollapsedContentProps) {
  const { colors } = useAppTheme();
  const showVerifiedDialog = useVerifiedDialog();
  // The hook comes first in the condition, since hooks must run in each render. An offset equal to
  // `collapsedAt` still counts as open.
  const isCollapsed = useHasScrolledPast(collapsedAt) && isMeasured;
  // The `!!` matters for the rendering below: a bare 0 from the condition would be rendered
  // outside a text, which React Native rejects.
  const isVerified = isBusinessAccount(user.account_type) && !!user.business_verified;

  // This return must stay below the hooks. The field takes the name's style, so it moves along the
  // same path.
  if (search.isSearchMode) return <InlineSearch {...search} style={nameRowStyle} />;
  return (
    <Moving style={nameRowStyle}>
      <View pointerEvents="box-none" style={[styles.row, isCollapsed && styles.besideAvatar]}>
        <View pointerEvents="box-none" style={styles.name}>
          <KText
            type={isCollapsed ? 'h-lg' : 'h-2xl'}
            accessibilityRole="header"
            numberOfLines={isCollapsed ? 1 : 2}
            style={[styles.nameText, { color: colors.text100 }]}
          >
            {user.name}
          </KText>
          {isVerified && (
            <VerifiedBadge
              accountType={AccountType.BUSINESS}
              size={isCollapsed ? 14 : 20}
              onPress={() => showVerifiedDialog({ accountType: AccountType.BUSINESS, user })}
            />
          )}
        </View>
        <View
          {...(!isCollapsed && outOfReach)}
          pointerEvents={isCollapsed ? 'auto' : 'none'}
          style={!isCollapsed && styles.noIcons}
        >
          <Moving style={iconsStyle}>
            <View style={styles.icons}>
              <SearchAndFilters {...search} />
            </View>
          </Moving>
        </View>
      </View>
    </Moving>
  );
}

/**
 * The row is shifted right by up to `NAME_SHIFT`, so `besideAvatar` takes the same 40 off its
 * right side to keep the icons inside the card. `noIcons` has no width, which leaves the open name
 * the whole row except the gap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  besideAvatar: { marginRight: NAME_SHIFT },
  nameText: { minHeight: 24, flexShrink: 1 },
  icons: { flexDirection: 'row', alignItems: 'center', gap: 8, overflow: 'hidden' },
  noIcons: { width: 0, overflow: 'hidden' },
});
