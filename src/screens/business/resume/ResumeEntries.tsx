/*
 * Lists the resume entries of one type and, if `editable`, offers to add, change and delete them.
 * `resumeItems` supplies the route and the texts, and `describe` turns an entry into props for
 * `ResumeEntry`, so the list itself needs only the entry's `id`. Adding and changing open the same
 * edit screen, which gets `onChange` as `updateFct`; deleting happens here after a confirmation.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useLazyDeleteResumeItemQuery } from '@/api/endpoints/resume';
import type { Id } from '@/api/replies';
import type { ResumeItemType } from '@/common/enums';
import { SwipeableRow } from '@/frames/swipe/SwipeableRow';
import DeleteIcon from '@/img/delete.svg';
import EditIcon from '@/img/edit.svg';
import { useOpenRoute } from '@/routing/openRoute';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { ActionLink } from './ActionLink';
import { ResumeBlock } from './ResumeBlock';
import { ResumeEntry, type ResumeEntryProps } from './ResumeEntry';
import { resumeItems } from './resumeItems';

type ResumeEntriesProps<Entry> = {
  type: ResumeItemType;
  entries?: Entry[];
  describe: (entry: Entry) => ResumeEntryProps;
  inline?: boolean;
  editable?: boolean;
  /** Called after each try to change something. */
  onChange: () => void;
};

/** The entries of one type. Their owner can add some, and swipes a row to change or delete it. */
export function ResumeEntries<Entry extends { id: Id }>({
  type,
  entries,
  describe,
  inline,
  editable,
  onChange,
}: ResumeEntriesProps<Entry>) {
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const [deleteItem] = useLazyDeleteResumeItemQuery();
  const { route, title, addition, question } = resumeItems[type];

  // An empty list still shows to its owner, since the link for the first entry is in it.
  if (!entries?.length && !editable) return null;

  // An `id` of 0 means a new entry; `useEntryForm` relies on that to tell creating from changing.
  const edit = (id: Id, navigationTitle: string) => openRoute(route, { id, navigationTitle, updateFct: onChange });

  const askToDelete = ({ id }: Entry) =>
    actionConfirmationBottomSheetRef.current?.open({
      title: t('delete'),
      description: t(question),
      buttonText: t('delete'),
      buttonType: 'error',
      onConfirm: async () => {
        // An RTK Query trigger resolves with an `error` instead of rejecting, so `onChange` also
        // runs after a failed request, when the entry may or may not be gone.
        await withLoadingVeil(() => deleteItem({ id, type }));
        onChange();
      },
    });

  const getButtons = (entry: Entry) => {
    // The name tells a screen reader's user which row a button belongs to: an entry titled "Baker"
    // gives "Edit: Baker", one without a title just "Edit".
    const { title: name } = describe(entry);
    const label = (action: string) => (name ? `${action}: ${name}` : action);
    return [
      {
        image: EditIcon,
        backgroundColor: '#006df0',
        accessibilityLabel: label(t('edit')),
        onPress: () => edit(entry.id, t('edit')),
      },
      {
        image: DeleteIcon,
        backgroundColor: '#d80027',
        accessibilityLabel: label(t('delete')),
        onPress: askToDelete,
      },
    ];
  };

  return (
    <ResumeBlock title={t(title)} inline={inline}>
      {entries?.map((entry) => (
        <SwipeableRow key={entry.id} item={entry} rightButtons={editable ? getButtons : undefined}>
          <View style={styles.entry}>
            <ResumeEntry {...describe(entry)} />
          </View>
        </SwipeableRow>
      ))}
      {editable && (
        <ActionLink
          title={t(addition)}
          onPress={() => edit(0, t(addition))}
          style={entries?.length ? styles.underEntries : styles.alone}
        />
      )}
    </ResumeBlock>
  );
}

const styles = StyleSheet.create({
  entry: { paddingVertical: 8 },
  underEntries: { marginTop: 4, marginBottom: 24 },
  alone: { marginVertical: 20 },
});
