/*
 * Chooses an icon, a text and perhaps a link for the state of an imID attempt, and draws them
 * under the logos. Waiting takes precedence over a result, and a result without an entry in the
 * table gets the look of a general failure. The key of a link serves both as its translation key
 * and as the name of the action that it runs.
 */
import type { FC } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { ImIDResult } from '@/common/enums';
import { openLink } from '@/platform/openAddress';
import { useOpenRoute } from '@/routing/openRoute';
import ImIDErrorIcon from '@/screens/business/verification/imid_error.svg';
import { settings } from '@/settings';
import { KText, type KTextType } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import ImIDInprogressIcon from './imid_in_progress.svg';
import ImIDSuccessIcon from './imid_success.svg';
import { PartnerLogos } from './PartnerLogos';

/**
 * `text` holds a translation key, not the words themselves. A look without `link` offers no next
 * step.
 */
type Look = {
  Icon: FC<SvgProps>;
  text: string;
  textType?: KTextType;
  link?: 'how_to_get_imID' | 'try_again' | 'contact_support_help';
};

const waiting: Look = { Icon: ImIDInprogressIcon, text: 'check_your_phone' };
/**
 * Also the base of the entry for a number already attached, which replaces the text and keeps the
 * link to support.
 */
const failed: Look = { Icon: ImIDErrorIcon, text: 'imID_server_error', link: 'contact_support_help' };

/**
 * Partial, so a result needs an entry only if it should look different from a general failure.
 */
const looks: Partial<Record<ImIDResult, Look>> = {
  [ImIDResult.Success]: { Icon: ImIDSuccessIcon, text: 'check_your_phone' },
  [ImIDResult.Canceled]: { Icon: ImIDErrorIcon, text: 'imID_canceled', link: 'try_again' },
  [ImIDResult.UserNotFound]: {
    Icon: ImIDErrorIcon,
    text: 'imID_user_not_found',
    textType: 'p-md',
    link: 'how_to_get_imID',
  },
  [ImIDResult.PhoneNumberAlreadyAttached]: { ...failed, text: 'phone_number_already_attached' },
};

type ImIDOutcomeProps = {
  /** The person has yet to confirm on the phone. */
  isWaiting: boolean;
  result?: ImIDResult;
  /** The server's message, shown in place of the app's own. */
  message?: string;
  onTryAgain: () => void;
};

/** The result of a sign-in or verification with imID, and what people can do next. */
export function ImIDOutcome({ isWaiting, result, message, onTryAgain }: ImIDOutcomeProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  // For example, `Canceled` gives 'imID_canceled' with the link 'try_again', while an undefined
  // result, as after polling that ended without a reply, gives `failed`.
  const { Icon, text, textType = 'p-lg', link } = isWaiting ? waiting : ((result && looks[result]) ?? failed);

  // The keys match the union in `Look`, so that the compiler reports a link that has no action
  // here.
  const follow = {
    try_again: onTryAgain,
    how_to_get_imID: () => openLink(`${settings.imIDOrigin}/am/get-imid`),
    contact_support_help: () => openRoute('SettingsNavigator', { screen: 'ContactSupportScreen' }),
  };

  // The text is chosen with `||`, so that an empty message from the server also gives way to the
  // app's own.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <PartnerLogos />
      <Icon />
      <SpokenText type={textType} style={styles.text}>
        {message || t(text)}
      </SpokenText>
      {link && (
        <KText
          type={link === 'contact_support_help' ? 'p-xs' : 'p-md'}
          accessibilityRole="link"
          onPress={follow[link]}
          style={styles.link}
        >
          {t(link)}
        </KText>
      )}
    </ScrollView>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: 24, paddingTop: 12, paddingHorizontal: 40, paddingBottom: 40 },
    text: { color: colors.text200, textAlign: 'center' },
    link: { color: colors.text200, textAlign: 'center', textDecorationLine: 'underline' },
  });
