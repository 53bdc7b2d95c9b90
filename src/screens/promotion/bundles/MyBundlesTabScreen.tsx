/*
 * Hands TitledPage a button that opens the screen for adding a bundle, and fills the page with the
 * tabs listed in bundleTabs. The navigator is built from that list and takes no props, so a tab is
 * added or renamed there and not here.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { createTopTabs } from '@/frames/topTabs/createTopTabs';
import { TitledPage } from '@/frames/TitledPage';
import { useOpenRoute } from '@/routing/openRoute';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { WalletPlusIcon } from '@/ui/icons/WalletPlusIcon';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { bundleTabs } from './bundleTabs';

/**
 * Created outside the component: made during a render, it would be a new component type each time,
 * and React would remount the tabs and lose their state.
 */
const MyBundlesNavigator = createTopTabs(bundleTabs);

/** The person's bundles, with a button to buy another one. */
export default function MyBundlesTabScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();

  return (
    <TitledPage
      rightComponent={
        <KActionButton
          type="buble"
          title={t('new_bundle')}
          numberOfLines={1}
          icon={<WalletPlusIcon />}
          iconStyle={styles.icon}
          backgroundColor={colors.textBrand}
          style={styles.button}
          textStyle={[styles.title, { color: colors.textButton }]}
          onPress={() => openRoute('AddBundleScreen', { onClose: () => {} })}
        />
      }
    >
      <MyBundlesNavigator />
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  button: { gap: 4, minHeight: 0, maxHeight: 100, paddingHorizontal: 10, paddingVertical: 6 },
  icon: { marginHorizontal: 0 },
  title: { fontSize: 12, lineHeight: 18, fontWeight: '500' },
});
