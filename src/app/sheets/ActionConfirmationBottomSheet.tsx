/*
 * Asks a question with two answers, filled by whoever opens it through the shared reference. The
 * opening arguments supply the texts, an optional element and the callbacks. Either button closes
 * the sheet and then runs its callback, if there is one; a failure of the callback is logged and
 * goes no further.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { useStyles } from '@/ui/theme/useStyles';

/** The one sheet in which the app asks whether something should really be done. */
export function ActionConfirmationBottomSheet() {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // Without arguments the empty object stands in, so that the destructuring below doesn't throw.
  const { sheetRef, args: config = {}, close } = useFilledSheet(actionConfirmationBottomSheetRef);
  const { title, description, element, buttonText, buttonType = 'secondary', isDisabled } = config;
  // An element takes the place of the description. A description without a title is set in `p-lg`
  // instead of `p-md`.
  const body =
    element ??
    (description && (
      <KText type={title ? 'p-md' : 'p-lg'} style={styles.text}>
        {description}
      </KText>
    ));

  const answer = async (callback?: () => unknown) => {
    // Comes before the callback: a slow one doesn't hold the sheet open, and one that opens this
    // sheet again doesn't have it closed afterwards.
    close();
    if (!callback) return;
    try {
      // Awaited so that the catch sees rejected promises as well as errors thrown at once; plain
      // results pass through.
      await callback();
    } catch (error) {
      console.error('What followed a confirmation failed:', error);
    }
  };

  return (
    <KBottomSheet ref={sheetRef} name="actionConfirmationBottomSheet" handleColor="text400">
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        {!!title && (
          <KText type="h-2xl" accessibilityRole="header" style={styles.title}>
            {title}
          </KText>
        )}
        {!!body && <View style={title ? styles.body : styles.onlyBody}>{body}</View>}
        <View style={[styles.buttons, !!(title || body) && styles.buttonsBelow, config.buttonsContainerStyle]}>
          <KButton
            fullWidth
            type={buttonType}
            title={buttonText}
            isDisabled={isDisabled}
            onPress={() => answer(config.onConfirm)}
          />
          <KButton fullWidth type="tertiary" title={t('cancel')} onPress={() => answer(config.onCancel)} />
        </View>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * Later styles win: with a title or body above, the margin of 28 in `buttonsBelow` replaces the 24
 * in `buttons`, and the caller's container style can override both.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 24, paddingBottom: 40 },
    title: { color: colors.text100, marginTop: 6, marginBottom: 4 },
    text: { color: colors.text100 },
    body: { marginTop: 8 },
    onlyBody: { marginTop: 10 },
    buttons: { gap: 12, marginTop: 24, marginBottom: 8 },
    buttonsBelow: { marginTop: 28 },
  });
