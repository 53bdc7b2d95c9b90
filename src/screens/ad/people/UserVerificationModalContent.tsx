/*
 * Lists the ways a person was verified and, below them, offers the viewer a way to get the mark.
 * The entries come from `userData` if it is given, otherwise from the viewer's record in the
 * store, while the offer always depends on the viewer. `generateModalFooterConfig` decides on that
 * offer, and a press closes the dialog before it opens the sheet or the settings.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import type { VerificationEntry } from '@/api/endpoints/VerificationStatusData';
import { showPersonalSettings } from '@/routing/showPersonalSettings';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { closeOverlay } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { KSvg } from '@/ui/images/KSvg';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { generateModalFooterConfig } from './generateModalFooterConfig';
import { openIdentitySheet } from './openIdentitySheet';

/** In ms: the dialog has to close before the sheet or the settings open. */
const CLOSING_TIME = 100;

type UserVerificationModalContentProps = {
  /** Without it, the viewer's own record is shown. */
  userData?: Pick<UserCardData, 'verification_status'>;
};

/** How a person was verified, and how the viewer can get the mark, too. */
export function UserVerificationModalContent({ userData }: UserVerificationModalContentProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(({ user }) => user);
  // Replaces only the entries shown. With another person's `userData`, the offer below still
  // follows the viewer's own data.
  const status = (userData ?? viewer).verification_status;
  const { showBottomSheet, showLink } = generateModalFooterConfig({
    userInfo: viewer,
    isAuthenticated: !!viewer.userToken,
  });
  // An array can arrive in place of the record and holds no entries. This return has to stay below
  // the hooks, which must run in the same order on each render.
  if (!status || Array.isArray(status)) return null;

  const receiveBadge = () => {
    dispatch(closeOverlay());
    // At most one of the two flags is true, as they need opposite values of `imID_data`; so
    // without `showBottomSheet`, the press came from a `showLink` offer.
    setTimeout(showBottomSheet ? openIdentitySheet : showPersonalSettings, CLOSING_TIME);
  };

  return (
    <View style={styles.entries}>
      {[status.imid_verification_status, status.persona_verification_status].map(
        (entry, index) => entry && <Entry key={index} {...entry} />,
      )}
      {(showBottomSheet || showLink) && (
        <View style={styles.offer}>
          <KText type="p-xs" style={styles.text}>
            {t('build_with_kelvo')}
          </KText>
          <CAction hitSlop={12} onPress={receiveBadge}>
            <KText type="p-xs" style={styles.link}>
              {t('receive_verification_badge')}
            </KText>
          </CAction>
        </View>
      )}
    </View>
  );
}

function Entry({ description, icon, icon_dark }: VerificationEntry) {
  const { dark } = useAppTheme();
  const styles = useStyles(makeStyles);
  // Falls back to `icon` in dark mode if there is no dark variant. An address ending in ".svg", in
  // upper or lower case, is drawn by `KSvg`, others by `CachedImage`; without one, only the
  // description shows.
  const uri = (dark && icon_dark) || icon;

  return (
    <View style={styles.entry}>
      {!!uri && /\.svg$/i.test(uri) && <KSvg uri={uri} width={60} height={30} />}
      {!!uri && !/\.svg$/i.test(uri) && <CachedImage source={{ uri }} resizeMode="contain" style={styles.picture} />}
      <KText type="p-xs" style={styles.text}>
        {description}
      </KText>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    entries: { gap: 20, marginTop: 4 },
    entry: { gap: 4 },
    picture: { width: 24, height: 24 },
    text: { color: colors.text100 },
    offer: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: colors.bgSecondary },
    link: { color: colors.textBrand },
  });
