/*
 * Shows a themed drawing and two texts while it keeps asking for the app's initial data. The query
 * belongs to the page and is repeated on each return to the foreground; once there is data, the
 * effect leaves for the tabs. A failed request changes nothing on the page, as only `data` is
 * looked at.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import type { Navigation } from '@/routing/openRoute';
import { showOnlyRoute } from '@/routing/showOnlyRoute';
import { themedDrawing } from '@/ui/images/themedDrawing';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Dark from './technical_dark.svg';
import Light from './technical_light.svg';

/**
 * Made once, outside the component: a type created during render would be new each time and mount
 * again.
 */
const TechnicalIcon = themedDrawing(Light, Dark);

/** Shown while the server is down for technical works. Each return to the app tries again; a success opens the tabs. */
export default function TechnicalWorksScreen() {
  const { t } = useTranslation();
  const { dark, colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  // RTK Query shares one cache entry between equal arguments, so this reads the same entry as the
  // startup request, which also passes `{}`.
  const { data, refetch } = useGetAppInitQuery({});
  useReturnToForeground(refetch);

  useEffect(() => {
    // Navigation changes the state of other components, so it waits for an effect instead of
    // running during render.
    if (data) showOnlyRoute(navigation, 'TabsNavigator');
  }, [data, navigation]);

  return (
    <SafeAreaView style={[styles.page, { backgroundColor: colors.bgPrimary }]}>
      <TechnicalIcon />
      <KText type="h-md" accessibilityRole="header" style={[styles.text, { color: colors.text100 }]}>
        {t('technical_works_title')}
      </KText>
      <KText type="p-xs" style={[styles.text, styles.description, { color: dark ? colors.text300 : colors.text400 }]}>
        {t('technical_works_description')}
      </KText>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 40,
    paddingTop: 24,
    paddingBottom: 16,
  },
  text: { textAlign: 'center' },
  description: { marginTop: 12 },
});
