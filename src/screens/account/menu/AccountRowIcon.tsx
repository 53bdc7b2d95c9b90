/*
 * Draws a menu row's icon on a small padded tile. The key is looked up in a table of SVG
 * components, and the one found is drawn in the requested size and colour, or in a colour of the
 * theme. The key `contactSupport` isn't in the table: its component chooses between two drawings
 * by theme, and gets neither the size nor the colour.
 */
import type { FC } from 'react';
import { type ColorValue, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import bell from '@/img/bell_outline.svg';
import phone from '@/img/phone.svg';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ContactSupportIcon } from './ContactSupportIcon';
import blockedUser from './icons/blocked_user.svg';
import blockedUsers from './icons/blocked_users.svg';
import bundles from './icons/bundles.svg';
import clearSearch from './icons/clear_search.svg';
import employerInfo from './icons/employer_info.svg';
import am from './icons/flag_am.svg';
import en from './icons/flag_en.svg';
import ru from './icons/flag_ru.svg';
import help from './icons/help.svg';
import leftReviews from './icons/left_reviews.svg';
import loginSecurity from './icons/login_security.svg';
import moderation from './icons/moderation.svg';
import operations from './icons/operations.svg';
import payments from './icons/payments.svg';
import rules from './icons/posting_rules.svg';
import promotion from './icons/promotion.svg';
import receivedReviews from './icons/received_reviews.svg';
import resume from './icons/resume.svg';
import reviewSuggestions from './icons/review_suggestions.svg';
import statistics from './icons/statistics.svg';
import tos from './icons/terms_of_service.svg';
import themeColor from './icons/theme_color.svg';
import wallet from './icons/wallet.svg';

/** The icons, by the keys that the server gives its menu rows. */
const drawings: Partial<Record<string, FC<SvgProps>>> = {
  statistics,
  bundles,
  promotion,
  wallet,
  payments,
  operations,
  employerInfo,
  leaveReview: reviewSuggestions,
  resume,
  receivedReviews,
  leftReviews,
  reviewSuggestions,
  clearSearch,
  help,
  tos,
  rules,
  moderation,
  phone,
  notificationSettings: bell,
  blockedUsers,
  loginSecurity,
  blockedUser,
  themeColor,
  am,
  ru,
  en,
};

/**
 * `size` applies to the drawing, not to the tile, which adds 9 on each side: the default of 16
 * makes a tile 34 wide.
 */
type AccountRowIconProps = { icon?: string; size?: number; color?: ColorValue; isDisabled?: boolean };

/** The icon at the start of a menu row, on its tile. An unknown key leaves the tile empty. */
export function AccountRowIcon({ icon = '', size = 16, color, isDisabled }: AccountRowIconProps) {
  const { colors } = useAppTheme();
  // A key that isn't in the table gives undefined, and the drawing is then skipped. Keys may share
  // a drawing, as `leaveReview` and `reviewSuggestions` do.
  const Drawing = drawings[icon];

  // A disabled icon takes the disabled colour even if `color` is given; otherwise `color` comes
  // first and the theme's text colour is the fallback.
  return (
    <View style={{ padding: 9, borderRadius: 8, backgroundColor: colors.bgSecondary }}>
      {Drawing && (
        <Drawing width={size} height={size} color={isDisabled ? colors.textDisabled : color || colors.text100} />
      )}
      {icon === 'contactSupport' && <ContactSupportIcon />}
    </View>
  );
}
