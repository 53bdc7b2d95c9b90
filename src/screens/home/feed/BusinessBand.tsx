/*
 * Draws a title above a row of logos that scrolls sideways. The title opens the whole directory, a
 * logo opens the page of its business. The height is fixed and exported, because HomeFeed keeps
 * the same space free when there are no businesses.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BusinessLogo, BusinessSection } from '@/api/endpoints/AppInitData';
import { useOpenRoute } from '@/routing/openRoute';
import { CAction } from '@/ui/buttons/CAction';
import { FadingImage } from '@/ui/images/FadingImage';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { SectionTitle } from './SectionTitle';

/** A section of business pages: their logos side by side. */
export function BusinessBand({ section: { title = '', data } }: { section: BusinessSection }) {
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();

  // The user can be missing from the data; the page then gets no name and a false isBusinessUser.
  const open = ({ id, user }: BusinessLogo) =>
    openRoute('UserInfoScreen', {
      id,
      user: { id, name: user?.title, isBusinessUser: !!user?.isBusinessUser },
    });

  // A logo has no text of its own, so the label gives screen readers the name.
  return (
    <View style={styles.band}>
      <SectionTitle title={title} onPress={() => openRoute('BusinessDirectoryScreen')} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {data?.map((business) => (
          <CAction
            key={business.id}
            event="showUserFromFeatured"
            accessibilityLabel={business.user?.title}
            onPress={() => open(business)}
            style={styles.logo}
          >
            <FadingImage source={{ uri: business.thumb }} style={styles.image} />
          </CAction>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The top padding takes 14 of this and the logos with their padding 8 + 96 + 8 = 112, which leaves
 * 68 for the title. Larger logos need a larger number here.
 */
export const BUSINESS_BAND_HEIGHT = 194;

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    band: { height: BUSINESS_BAND_HEIGHT, paddingTop: 14 },
    row: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
    logo: {
      width: 96,
      height: 96,
      borderRadius: 8,
      backgroundColor: colors.bgPrimary,
      boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)',
    },
    image: { width: 96, height: 96, borderRadius: 8, overflow: 'hidden' },
  });
