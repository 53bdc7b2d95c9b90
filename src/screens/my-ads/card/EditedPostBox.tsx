/*
 * Shows a notice below an ad's card about its edited version. A rejected version gets a list of
 * errors that unfolds; other results get a text whose links open a preview, with a close button if
 * the notice allows one. Whether the box is there at all is up to the parent: closing tells it
 * through `onClosed` and then informs the server.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { EditedPostInfo } from '@/api/endpoints/MyItemCardData';
import { useLazyGetEditedInfoQuery, useLazyMarkEditedPostDeletedQuery } from '@/api/endpoints/myItems';
import type { Id } from '@/api/replies';
import { EditedAdStatus } from '@/common/enums';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { toCard } from '@/screens/ad/cards/toCard';
import { ExpandableContainer } from '@/screens/promotion/widgets/ExpandableContainer';
import { CAction } from '@/ui/buttons/CAction';
import { CloseIcon } from '@/ui/icons/CloseIcon';
import { DropDownChevronIcon } from '@/ui/icons/DropDownChevronIcon';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';

/**
 * `id` is the ad's and goes with both requests. The box doesn't hide itself, so `onClosed` must
 * make the parent stop drawing it.
 */
type EditedPostBoxProps = { id: Id; info: EditedPostInfo; onClosed: () => void };

/** How the moderation of an ad's edited version ended. */
export function EditedPostBox({ id, info, onClosed }: EditedPostBoxProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const navigation = useNavigation<Navigation>();
  // Lazy queries send nothing on drawing: this one runs when a link is pressed, the next when the
  // box is closed.
  const [getEditedInfo] = useLazyGetEditedInfoQuery();
  const [markEditedPostDeleted] = useLazyMarkEditedPostDeletedQuery();
  // The notice may come without either list; the defaults keep `map` and `filter` from failing on
  // undefined.
  const { type, closable, texts = [], rejections = [] } = info;

  const openPreview = async () => {
    // The awaited result carries a failure in `isError` instead of throwing, so there is no
    // `catch`. It is checked besides `data`, since a failed repeat can still hold the data of an
    // earlier answer.
    const { data, isError } = await getEditedInfo({ id });
    // The person may have gone on to something else meanwhile.
    if (!data?.id || isError || !navigation.isFocused()) return;
    openRoute(navigation, 'ItemPreviewScreen', { item: toCard(data), isPreviewMode: true });
  };

  // The parent hears of it first, so the box can go at once without waiting for the server. The
  // request's result isn't read here.
  const close = () => {
    onClosed();
    markEditedPostDeleted({ id });
  };

  // A rejection uses `rejections` and ignores `texts` and `closable`, so it has no close button.
  // Entries of another type than 'child' are dropped: of one 'parent' and two 'child' entries, two
  // messages are listed.
  if (type === EditedAdStatus.Rejected) {
    return (
      <View style={[styles.box, styles.reject]}>
        <Rejections messages={rejections.filter((entry) => entry.type === 'child').map(({ message }) => message)} />
      </View>
    );
  }
  // The comparison also narrows `type` to the names that have a style; with another type the box
  // has no background of its own. Plain parts stay strings inside the outer text, so they flow on
  // one line with the links, and each link opens the same preview.
  return (
    <View style={[styles.box, (type === 'alert' || type === 'success') && styles[type]]}>
      <KText type="p-xs" style={styles.text}>
        {texts.map((part, position) =>
          part.type === 'link' ? (
            <KText key={position} type="p-xs" accessibilityRole="link" onPress={openPreview} style={styles.link}>
              {part.text}
            </KText>
          ) : (
            part.text
          ),
        )}
      </KText>
      {!!closable && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('close')}
          hitSlop={10}
          onPress={close}
          style={styles.close}
        >
          <CloseIcon fill={colors.text100} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * Positions serve as keys because messages may repeat or be undefined.
 */
function Rejections({ messages }: { messages: (string | undefined)[] }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // Starts folded, so people see just the heading until they press it.
  const [isOpen, setIsOpen] = useState(false);

  return (
    <View style={styles.rejections}>
      <ExpandableContainer
        isExpanded={isOpen}
        chevronIcon={<DropDownChevronIcon />}
        containerStyle={styles.unfolding}
        contentStyle={styles.reasons}
        renderHeader={(renderChevron) => (
          <CAction aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.rejectionsHeader}>
            <KText type="h-xs" style={styles.rejectionsTitle}>
              {t('please_correct_the_following_errors')}
            </KText>
            {renderChevron()}
          </CAction>
        )}
      >
        {() =>
          messages.map((message, position) => (
            <View key={position} style={styles.reason}>
              <StarBulletPoint color={colors.textError} />
              <KText type="p-xs" style={styles.reasonText}>
                {message}
              </KText>
            </View>
          ))
        }
      </ExpandableContainer>
    </View>
  );
}

/**
 * The box rounds its bottom corners alone, as it continues the card above it. `reject` must follow
 * `box` in the style list: its `paddingTop: 0` then replaces the 12 at the top, while the other
 * sides keep theirs.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      padding: 12,
      borderBottomLeftRadius: 16,
      borderBottomRightRadius: 16,
    },
    alert: { backgroundColor: colors.bgTop },
    success: { backgroundColor: colors.bgSuccess },
    reject: { paddingTop: 0, backgroundColor: colors.bgPrimary },
    text: { flex: 1, color: colors.text100 },
    link: { color: colors.textBrand },
    close: { marginTop: 2, marginLeft: 12 },
    rejections: { width: '100%', padding: 12, borderRadius: 8, backgroundColor: colors.controlError200 },
    rejectionsHeader: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    rejectionsTitle: { flex: 1, color: colors.text100 },
    unfolding: { marginTop: 6 },
    reasons: { position: 'absolute', width: '100%', gap: 6 },
    reason: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, paddingRight: 20 },
    reasonText: { flex: 1, color: colors.text100 },
  });
