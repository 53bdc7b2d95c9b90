/*
 * Lays out one confirmation for an ad: title, description, the ad itself, an optional note and two
 * buttons. The sheets for single actions supply the words and the reaction; the caller's data
 * arrives through the ref when it opens the sheet, and goes back out through onConfirm. Asked can
 * hold anything beside the ad, such as the function to run, and its type follows from the ref.
 */
import { Platform, StyleSheet, View } from 'react-native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { PostInfo } from '@/screens/promotion/widgets/PostInfo';
import { KButton, type KButtonType } from '@/ui/buttons/KButton';
import { KBottomSheet, type KBottomSheetProps } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import type { SheetHandle, SheetReference } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { KText, type KTextType } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type ConfirmationSheetProps<Asked> = {
  /**
   * The same ref that callers open; its argument type decides what onConfirm receives.
   */
  reference: SheetReference<SheetHandle<[args: Asked]>>;
  name: string;
  /** Receives what the sheet was opened with. */
  onConfirm: (asked: Asked) => void;
  title: string;
  titleType: KTextType;
  /**
   * A function can take its words from the ad. It also runs while there is no ad yet, so it has to
   * cope with undefined.
   */
  description: string | ((item?: MyItemCardData) => string);
  descriptionType: KTextType;
  note?: string;
  confirmLabel: string;
  confirmType: KButtonType;
  cancelLabel: string;
  /** Stays open after the answer; the caller closes it. */
  staysOpen?: boolean;
  handleColor?: KBottomSheetProps['handleColor'];
};

/** Asks people to confirm an action on one of their ads. */
export function ConfirmationSheet<Asked extends { item: MyItemCardData }>({
  reference,
  name,
  onConfirm,
  title,
  titleType,
  description,
  descriptionType,
  note,
  confirmLabel,
  confirmType,
  cancelLabel,
  staysOpen,
  handleColor,
}: ConfirmationSheetProps<Asked>) {
  const styles = useStyles(makeStyles);
  const { sheetRef, args: asked, close } = useFilledSheet(reference);

  // The opening data is the copy from this render, so onConfirm still gets it after close().
  const confirm = () => {
    // Closes first, so that a second tap has no effect.
    if (!staysOpen) close();
    // Nothing was asked until the sheet has been opened, and then there is nothing to confirm.
    if (asked) onConfirm(asked);
  };

  // The content is rendered even before the first opening, which is why the item is read with
  // optional chaining. Cancel only closes and reports nothing to the caller.
  return (
    <KBottomSheet ref={sheetRef} name={name} handleColor={handleColor}>
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <KText type={titleType} accessibilityRole="header" style={styles.text}>
          {title}
        </KText>
        <KText type={descriptionType} style={[styles.text, styles.description]}>
          {typeof description === 'string' ? description : description(asked?.item)}
        </KText>
        <PostInfo item={asked?.item} />
        {!!note && (
          <KText type="p-xs" style={styles.note}>
            {note}
          </KText>
        )}
        <View style={styles.buttons}>
          <KButton type={confirmType} title={confirmLabel} onPress={confirm} />
          <KButton type="tertiary" title={cancelLabel} onPress={close} />
        </View>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: {
      paddingHorizontal: 20,
      paddingBottom: Platform.OS === 'android' ? 16 : 32,
      backgroundColor: colors.bgPrimary,
    },
    text: { color: colors.text100 },
    description: { marginTop: 12, marginBottom: 20 },
    note: { color: colors.text400 },
    buttons: { gap: 12, marginTop: 20 },
  });
