/*
 * Draws the heading of the saved items page and a button that asks for confirmation before it
 * clears the current tab. The tab's name picks an entry of `clearings`, which supplies the sheet's
 * title, the count and the action, so nothing here depends on how a list is stored.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { OtherIcon } from '@/ui/icons/OtherIcon';
import { store } from '@/store/store';
import { CAction } from '@/ui/buttons/CAction';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { clearings, type SavedTab } from './clearings';

/** The page's title, and the button that clears the current list. */
export function SavedItemsHeader({ tab }: { tab: SavedTab }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  const askToClear = () => {
    const { title, count, clear } = clearings[tab];
    // Read at the press and not through a selector: the count is current when the sheet opens, and
    // the header is not redrawn whenever a list changes.
    const rows = count(store.getState());
    // With 3 rows the title ends in "(3)" and the button has the danger look. With 0 rows the
    // number is left out and the button is disabled.
    actionConfirmationBottomSheetRef.current?.open({
      title: rows ? `${t(title)} (${rows})` : t(title),
      description: t('delete_all_favorites_warning'),
      buttonText: t('delete_all'),
      buttonType: rows ? 'danger' : 'secondary',
      isDisabled: !rows,
      onConfirm: clear,
    });
  };

  return (
    <View style={styles.row}>
      <TextWrapper color="text" accessibilityRole="header" style={styles.title}>
        {t('favorites')}
      </TextWrapper>
      <CAction accessibilityLabel={t('clear_all')} onPress={askToClear} style={styles.clear}>
        <OtherIcon width={23} height={23} fill={colors.text100} />
      </CAction>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  title: { flexShrink: 1, fontSize: 24, fontWeight: '700' },
  clear: { padding: 8 },
});
