/*
 * Shows whose account this is, with a picture, a name, a rating and sometimes a verified badge. A
 * business's logo and name take precedence over the person's where they aren't empty. Pressing the
 * card opens the business settings or the personal ones, as `hasBusinessSettings` decides, while
 * the badge has its own press that shows a dialog.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { AccountMenuData } from '@/api/endpoints/AccountMenuData';
import { AccountType } from '@/common/enums';
import { formatRating } from '@/common/formatRating';
import { useOpenRoute } from '@/routing/openRoute';
import { StarRating } from '@/screens/ad/people/StarRating';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { CAction } from '@/ui/buttons/CAction';
import { ChevronRightIcon } from '@/ui/icons/ChevronRightIcon';
import { CachedImage } from '@/ui/images/CachedImage';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { hasBusinessSettings, isUserVerified } from './accountRules';

/** The picture, name and rating; opens the settings of the person, or of the business. */
export function ProfileCard({ menu }: { menu: AccountMenuData }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const showVerifiedDialog = useVerifiedDialog();
  const userId = useAppSelector(({ user }) => getUserId(user));
  // Empty objects stand in for missing parts, so the reads below give undefined instead of
  // throwing.
  const { personalData = {}, businessData = {} } = menu;
  const { accountType, rating } = personalData;
  const { logo } = businessData;

  // Only the personal settings take an id: the one in the store, or the menu's when the store has
  // none.
  const open = () =>
    hasBusinessSettings(menu)
      ? openRoute('UserBusinessSettingsScreen', { navigationTitle: t('settings') })
      : openRoute('UserSettingsScreen', { id: userId ?? personalData.id });

  // The stars need a number, so a missing or unreadable rating counts as 0: "4.5" gives 4.5, while
  // undefined gives NaN and then 0. The text beside them is greyed for a rating that is present
  // but zero or unreadable, and keeps its normal colour when the rating is undefined. Above 0 the
  // text is hidden from screen readers. The badge gets the individual type for anything but a
  // business, whereas the dialog gets the account type as it came.
  return (
    <CAction onPress={open} style={styles.card}>
      <CachedImage source={{ uri: logo || personalData.avatar }} style={[styles.picture, !!logo && styles.logo]} />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <KText type="h-lg" numberOfLines={1} style={styles.name}>
            {businessData.name || personalData.name}
          </KText>
          {isUserVerified(menu) && (
            <VerifiedBadge
              accountType={accountType === AccountType.BUSINESS ? AccountType.BUSINESS : AccountType.INDIVIDUAL}
              onPress={() => showVerifiedDialog({ accountType, user: personalData })}
            />
          )}
        </View>
        <View style={styles.ratingLine}>
          <StarRating rating={Number(rating) || 0} />
          <KText
            {...(Number(rating) > 0 && hiddenFromScreenReaders)}
            type="p-xxs"
            style={[
              styles.rating,
              { color: rating !== undefined && !Number(rating) ? colors.textDisabled : colors.text300 },
            ]}
          >
            {`${formatRating(rating)} / 5`}
          </KText>
        </View>
      </View>
      <ChevronRightIcon fill={colors.text100} opacity={0.3} style={styles.chevron} />
    </CAction>
  );
}

/**
 * A picture of 56 with a radius of 28 is a circle; `logo` follows it in the style array and lowers
 * the radius to 8. `name` may shrink, so a long one is cut off and leaves room for the badge.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      padding: 20,
      backgroundColor: colors.bgPrimary,
    },
    picture: { width: 56, height: 56, borderRadius: 28, backgroundColor: colors.bgSecondary },
    logo: { borderRadius: 8 },
    texts: { flex: 1, gap: 8 },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 16 },
    name: { flexShrink: 1, color: colors.text100 },
    ratingLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    rating: { marginTop: -2 },
    chevron: { marginRight: 8 },
  });
