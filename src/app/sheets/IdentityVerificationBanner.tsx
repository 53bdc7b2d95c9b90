/*
 * Lays out the offer to verify one's identity: texts, a row for each benefit, a link and a button.
 * The wording comes in through the props, except for the link's label, which is translated here.
 * The component keeps no state of its own and reports presses through its two callbacks.
 */
import type { FC } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import type { ImidInfoBannerData } from '@/api/endpoints/ImidInfoBannerData';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import LockSecurityIcon from './benefit_key.svg';
import RocketCredibilityIcon from './benefit_rocket.svg';
import UsersGroupIcon from './benefit_users.svg';

/**
 * Ties the icon names in the data to bundled pictures. `Partial` makes the type of a lookup
 * include undefined, so the code below has to deal with names that aren't listed.
 */
const BENEFIT_ICONS: Partial<Record<string, FC<SvgProps>>> = {
  'benefit-1': UsersGroupIcon,
  'benefit-2': RocketCredibilityIcon,
  'benefit-3': LockSecurityIcon,
};

/**
 * The fetched data and the callbacks form one flat set of props, which lets the parent spread the
 * data straight into the component.
 */
type IdentityVerificationBannerProps = ImidInfoBannerData & {
  onContinue: () => void;
  /**
   * Receives `subtitleUrl` and decides how to open it.
   */
  onLearnMore?: (address: string) => void;
};

/**
 * Only undefined `benefits` are replaced by the empty list, which then gives no rows.
 */
export function IdentityVerificationBanner({
  title,
  description,
  benefits = [],
  subtitle,
  subtitleUrl,
  button,
  onContinue,
  onLearnMore,
}: IdentityVerificationBannerProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  // The link is drawn even if there is no address or no callback; a press then does nothing.
  const learnMore = () => {
    if (subtitleUrl) onLearnMore?.(subtitleUrl);
  };

  return (
    <View>
      <KText type="h-xl" accessibilityRole="header" style={styles.title}>
        {title}
      </KText>
      <KText type="p-md" style={styles.description}>
        {description}
      </KText>
      <View style={styles.benefits}>
        {benefits.map((benefit, position) => {
          // A missing or unknown icon gives no picture, but its box of 24 by 24 remains, so the
          // texts of all rows start at the same place.
          const Icon = BENEFIT_ICONS[benefit.icon ?? ''];
          return (
            <View key={position} style={styles.benefit}>
              <View style={styles.icon}>{Icon && <Icon />}</View>
              <KText type="p-sm" style={styles.benefitText}>
                {benefit.title}
              </KText>
            </View>
          );
        })}
      </View>
      <KText type="p-md" style={styles.subtitle}>
        {subtitle}
      </KText>
      <TouchableOpacity
        accessibilityRole="link"
        activeOpacity={0.7}
        hitSlop={10}
        style={styles.learnMore}
        onPress={learnMore}
      >
        <KText type="p-md" style={styles.link}>
          {t('imID_learnMore')}
        </KText>
      </TouchableOpacity>
      <KButton fullWidth type="primary" title={button?.label} style={styles.button} onPress={onContinue} />
    </View>
  );
}

/**
 * `benefitText` takes the width left beside the icon, so long texts wrap there. `alignSelf` keeps
 * the link as wide as its text instead of the whole row, and `hitSlop` adds 10 around it for the
 * finger.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    title: { color: colors.text100, marginTop: 6, marginBottom: 12 },
    description: { color: colors.text100, marginBottom: 24 },
    benefits: { gap: 12, marginBottom: 24 },
    benefit: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 20,
      paddingVertical: 16,
      borderRadius: 12,
      backgroundColor: colors.bgSecondary,
    },
    icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
    benefitText: { flex: 1, color: colors.text100 },
    subtitle: { color: colors.text100, marginBottom: 4 },
    learnMore: { alignSelf: 'flex-start', marginBottom: 40 },
    link: { color: colors.textBrand },
    /** The identity service's own colour, in both themes. */
    button: { backgroundColor: '#072F31' },
  });
