/*
 * Draws an earlier search as two buttons side by side: the wide one runs it again, the small cross
 * deletes it. The buttons are siblings, so a press on the cross doesn't also start the search. The
 * row has no state of its own and leaves both actions to its parent.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { SearchIcon } from '@/ui/icons/SearchIcon';
import { CAction } from '@/ui/buttons/CAction';
import { CloseIcon } from '@/ui/icons/CloseIcon';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type HistoryRowProps = { entry: SearchEntry; onPress: () => void; onDelete: () => void };

export function HistoryRow({ entry, onPress, onDelete }: HistoryRowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // The text is the first of `label`, `q` and `value` that isn't empty. A typed search is saved as
  // { q: 'bike', c: '-1' }, without a label, and so shows 'bike'.
  return (
    <View style={styles.row}>
      <CAction onPress={onPress} style={styles.search}>
        <SearchIcon width={18} height={18} fill={colors.text100} style={styles.icon} />
        <View style={styles.text}>
          <TextWrapper color="text" numberOfLines={1} style={{ fontSize: 16 }}>
            {entry.label || entry.q || entry.value}
          </TextWrapper>
          {!!entry.sub && (
            <TextWrapper color="light" style={{ fontSize: 14 }}>
              {entry.sub}
            </TextWrapper>
          )}
        </View>
      </CAction>
      <CAction accessibilityLabel={t('delete')} hitSlop={10} onPress={onDelete} style={styles.delete}>
        <CloseIcon width={14} height={14} fill={colors.text100} />
      </CAction>
    </View>
  );
}

/**
 * `flex: 1` on the search button and its text gives them the width that is left, so a long text is
 * cut off and doesn't push out the cross.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  search: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  icon: { marginRight: 8 },
  text: { flex: 1 },
  delete: { marginLeft: 12, padding: 5 },
});
