/*
 * Draws one bundle in the list of active or expired ones: an icon, the category, an optional
 * description, its facts and the date it is valid until. Expired bundles have the same layout and
 * differ only in colour. Icon addresses pass through onWebsite, which swaps the host when a
 * staging host is set.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BusinessBundle } from '@/api/endpoints/bundles';
import { ContainerElement } from '@/frames/ContainerElement';
import { settings } from '@/settings';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import BundleIcon from './bundle.svg';

type BundleRowProps = { bundle: BusinessBundle; isExpired: boolean };

/**
 * Missing facts become an empty list, so the length checks below need no guard.
 */
export function BundleRow({ bundle: { icon, category, desc, attr = [], valid }, isExpired }: BundleRowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // For an expired bundle both colours become the same disabled one, so the contrast between
  // heading and details disappears.
  const main = isExpired ? colors.textDisabled : colors.text100;
  const light = { color: isExpired ? colors.textDisabled : colors.text300 };

  // Without an icon address the built-in drawing takes its place, in the same colour. Each fact is
  // a separate text so that the line can wrap between facts; every one but the last gets a comma,
  // so three facts read "a, b, c". The index can serve as the key because the facts are plain text
  // without state.
  return (
    <ContainerElement style={styles.row}>
      <View style={styles.tile}>
        {icon ? (
          <CachedImage source={{ uri: onWebsite(icon) }} tintColor={main} style={styles.icon} />
        ) : (
          <BundleIcon color={main} />
        )}
      </View>
      <View style={styles.texts}>
        <KText type="h-lg" style={{ color: main }}>
          {category}
        </KText>
        {!!desc && <KText style={[styles.desc, light]}>{desc}</KText>}
        {attr.length > 0 && (
          <View style={styles.facts}>
            {attr.map((fact, i) => (
              <KText key={i} type="p-xs" style={light}>
                {i < attr.length - 1 ? `${fact},` : fact}
              </KText>
            ))}
          </View>
        )}
        <KText type="p-xs" style={light}>
          {t('valid_until')} {valid}
        </KText>
      </View>
    </ContainerElement>
  );
}

/** The staging host doesn't deliver icons to everybody; the website has the same ones. */
const onWebsite = (address: string) =>
  settings.stagingHost ? address.replace(settings.stagingHost, new URL(settings.siteOrigin).host) : address;

/**
 * alignSelf keeps the tile at the top and at its own height beside a long text: 32 for the icon
 * plus 10 of padding on each side makes 52. The flex on the texts makes them wrap in the remaining
 * width.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', margin: 16 },
    tile: {
      alignSelf: 'flex-start',
      marginRight: 16,
      padding: 10,
      borderRadius: 10,
      backgroundColor: colors.bgSecondary,
    },
    icon: { width: 32, height: 32, borderRadius: 4 },
    texts: { flex: 1, paddingRight: 10 },
    desc: { marginTop: 2, fontSize: 14 },
    facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, marginTop: 8 },
  });
