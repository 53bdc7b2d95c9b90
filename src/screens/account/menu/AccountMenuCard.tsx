/*
 * Turns one section of the server's menu into a card. The section with the key `ads` becomes a
 * single large row; the others become an `AccountSection`, with rows made from the section's
 * options and extras looked up by section key in `looks`. Row presses go out through `openRow`,
 * while a change of account type navigates from here. The wallet card also gets a top-up button
 * and a foot with the user's number, which is copied when pressed.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AccountMenuData, AccountMenuSection } from '@/api/endpoints/AccountMenuData';
import { formatRating } from '@/common/formatRating';
import { useOpenRoute } from '@/routing/openRoute';
import { FullStarIcon } from '@/screens/ad/people/FullStarIcon';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { CAction } from '@/ui/buttons/CAction';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { WalletPlusIcon } from '@/ui/icons/WalletPlusIcon';
import { useCopyToClipboard } from '@/ui/notices/useCopyToClipboard';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { AccountRowIcon } from './AccountRowIcon';
import { canChangeAccountType } from './accountRules';
import { AccountScreenRow } from './AccountScreenRow';
import { AccountSection, type AccountSectionProps } from './AccountSection';
import AdsIcon from './icons/ads.svg';

type AccountMenuCardProps = {
  section: AccountMenuSection;
  menu: AccountMenuData;
  openRow: (key: string) => void;
  onAddFunds: () => void;
};

/** A card of the account menu; some have more than rows. */
export function AccountMenuCard({ section, menu, openRow, onAddFunds }: AccountMenuCardProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { width } = useWindowDimensions();
  const openRoute = useOpenRoute();
  const accountType = useAppSelector(({ user }) => user.account_type);
  // A section without options counts as having an empty list, so the mapping and the length check
  // below need no guard.
  const { key, label, title, options = [], action_button: reviewsLink, upgrade_text: changeText } = section;

  // This return comes after the hooks, so that they run in the same order whatever the section key
  // is.
  if (key === 'ads') {
    return (
      <AccountScreenRow
        image={
          <View style={styles.adsIcon}>
            <AdsIcon width={44} height={50} />
          </View>
        }
        title={t('ads')}
        // Smaller on a narrow phone, so that the Armenian word stays in one piece.
        titleTextType={width < 360 ? 'h-md' : 'h-lg'}
        subtitle={title}
        containerStyle={styles.ads}
        onPress={() => openRow(key)}
      />
    );
  }

  // Sends a fixed key along the same path as the rows, so the link in the rating card needs no
  // callback of its own.
  const openReviews = () => openRow('receivedReviews');
  // Doesn't go through `openRow`: it names a screen inside a nested navigator and takes that
  // screen's title from the menu data, not from the translations.
  const changeType = () =>
    openRoute('SettingsNavigator', {
      screen: 'UserAccountSelectionScreen',
      params: { navigationTitle: menu.businessSettingsTitle },
    });

  /** Extra properties of some cards, by section key. */
  const looks: Partial<Record<string, AccountSectionProps>> = {
    wallet: {
      titleStyle: styles.walletTitle,
      // The section header calls this as a plain function while it renders, so it must not use
      // hooks. The foot below does need hooks, and is therefore a component of its own.
      renderRight: () => (
        <KActionButton
          type="buble"
          icon={<WalletPlusIcon />}
          iconStyle={styles.chipIcon}
          title={t('add_funds')}
          numberOfLines={1}
          style={[styles.chip, styles.addFunds]}
          textStyle={[styles.chipText, styles.addFundsText]}
          onPress={onAddFunds}
        />
      ),
      footerChildren: <WalletNumber />,
    },
    rating: {
      hideDivider: !options.length,
      headerChildren: !!reviewsLink && (
        <CAction hitSlop={8} onPress={openReviews} style={styles.link}>
          <KText type="p-xs" style={styles.linkText}>
            {reviewsLink}
          </KText>
        </CAction>
      ),
      // Without personal data `formatRating` gets undefined, and the star is drawn all the same.
      renderRight: () => (
        <View style={styles.rating}>
          <KText type="p-xl" style={styles.ratingText}>
            {formatRating(menu.personalData?.rating)}
          </KText>
          <FullStarIcon width={24} height={24} style={styles.star} />
        </View>
      ),
    },
    account_type: {
      titleType: 'display-lg',
      hideDivider: true,
      style: styles.accountType,
      // Gives false when the rule forbids a change; React draws nothing for it, and the header
      // shows its texts alone.
      renderRight: () =>
        canChangeAccountType(accountType, section, menu.personalData) && (
          <KActionButton
            type="buble"
            title={changeText}
            style={[styles.chip, styles.changeType]}
            textStyle={[styles.chipText, styles.changeTypeText]}
            onPress={changeType}
          />
        ),
    },
    jobs_resumes: { hideDivider: true },
  };

  // The entry from `looks` is spread last, so its properties win over the ones set here. A key
  // without an entry gives undefined, which spreads to nothing, and the card keeps the plain look.
  // Among the rows, the one with the key `reviewSuggestions` gets a line above it.
  return (
    <AccountSection
      label={label}
      title={title}
      rows={options.map((row) => ({
        key: row.key,
        image: <AccountRowIcon icon={row.key} />,
        title: row.title,
        badge: row.badge,
        hasDivider: row.key === 'reviewSuggestions',
        // Reports the row's own key, where the ads card above reports the section's.
        onPress: () => openRow(row.key),
      }))}
      {...looks[key]}
    />
  );
}

/**
 * The foot of the wallet card. It reads the id from the store by itself, so the card needn't pass
 * it down.
 */
function WalletNumber() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const copyToClipboard = useCopyToClipboard();
  // Only null and undefined are replaced, so a missing id shows no text instead of the word
  // "undefined", while an id of 0 would show as "0". The same string is displayed and copied.
  const number = String(useAppSelector(({ user }) => getUserId(user)) ?? '');

  return (
    <View style={styles.walletNumber}>
      <KText type="p-md" style={styles.walletLabel}>
        {t('wallet_number')}
      </KText>
      <CAction
        hitSlop={12}
        onPress={() => copyToClipboard({ textToCopy: number, toastMessage: t('wallet_number_copied') })}
      >
        <KText type="p-md" style={styles.walletDigits}>
          {number}
        </KText>
      </CAction>
    </View>
  );
}

/**
 * `chip` and `chipText` are the common base of both small buttons. The button's own style follows
 * them in the array and wins: the text of `changeType` has a line height of 16 in place of the 18
 * from `chipText`. `accountType` squares off the top corners of the section's card, so that it
 * joins the divider above without a gap at the sides.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    ads: {
      paddingVertical: 11,
      paddingLeft: 12,
      paddingRight: 21,
      borderRadius: 20,
      backgroundColor: colors.bgPrimary,
    },
    adsIcon: { padding: 6 },
    chip: { minWidth: 0, minHeight: 0, paddingVertical: 6, paddingHorizontal: 10 },
    chipIcon: { marginHorizontal: 0 },
    chipText: { fontSize: 12, lineHeight: 18, fontWeight: '500' },
    walletTitle: { fontSize: 22 },
    addFunds: { gap: 4, marginTop: -12, backgroundColor: colors.textBrand },
    addFundsText: { color: colors.textButton },
    walletNumber: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 12 },
    walletLabel: { maxWidth: '80%', color: colors.text100 },
    walletDigits: { color: colors.textBrand },
    link: { alignSelf: 'flex-start' },
    linkText: { color: colors.textBrand, textDecorationLine: 'underline' },
    rating: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
    ratingText: { fontWeight: '700', lineHeight: 24, color: colors.text100 },
    star: { marginBottom: 2 },
    /** The foot of the profile card. */
    accountType: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
    changeType: { backgroundColor: colors.controlBrand200 },
    changeTypeText: { lineHeight: 16, color: colors.textBrand },
  });
