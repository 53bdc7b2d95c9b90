/*
 * Presents a bottom sheet that its parent drives through the ref, passing the callbacks for the
 * answers at each opening. The sheet sends nothing itself: a button calls its callback, and the
 * parent then shows the spinner, hides it after a failure or closes the sheet. `isLoading` links
 * these steps, since it hides the buttons, blocks Back and keeps a dismissal from counting as
 * leaving.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AccountType } from '@/common/enums';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { addBackListener } from '@/platform/backButton';
import { VerifiedChip } from '@/screens/ad/people/VerifiedChip';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useStyles } from '@/ui/theme/useStyles';
import { PartnerLogos } from './PartnerLogos';

/** In ms: by then the sheet has closed. Until then the spinner stays, so that the buttons don't come back. */
const LEAVING_TIME = 1000;

/**
 * `onConfirm` can be called more than once, since the buttons come back after `hideLoading`.
 * Ignoring a second press is up to the caller.
 */
type Answers = {
  onConfirm: () => void;
  onCancel: () => void;
  /** Called when Back has closed the sheet without an answer. */
  onLeave?: () => void;
};

/**
 * Once an answer has been given, call `showLoading` before `close`; otherwise the dismissal is
 * taken for leaving and `onLeave` runs.
 */
export type VerificationSuggestionHandle = {
  open: (answers: Answers) => void;
  close: () => void;
  /** Shows a spinner in place of the content. */
  showLoading: () => void;
  hideLoading: () => void;
};

/** Offers people whose identity has just been verified a badge on their profile. */
export function VerificationSuggestionBottomSheet({ ref }: { ref: Ref<VerificationSuggestionHandle> }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { sheetRef, open, close } = useDelayedOpen();
  const [answers, setAnswers] = useState<Answers>();
  const [isLoading, setIsLoading] = useState(false);
  // Kept in a ref because the timer isn't drawn, yet has to be found again on unmount.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  // There is no dependency list, so the handle is renewed on each render and uses the latest
  // `open` and `close`.
  useImperativeHandle(ref, () => ({
    // The callbacks of a new opening replace the earlier ones, so each opening has to bring all
    // that it needs.
    open: (next) => {
      setAnswers(next);
      open();
    },
    close: () => {
      close();
      // The dismissal has to find `isLoading` still true. If the sheet is gone after 300 ms,
      // `onLeave` is skipped, and the flag falls at 1000 ms; resetting it at once would make an
      // answered sheet look abandoned.
      leaving.current = setTimeout(() => setIsLoading(false), LEAVING_TIME);
    },
    showLoading: () => setIsLoading(true),
    hideLoading: () => setIsLoading(false),
  }));

  // The ref is read on unmount, not on mount, so that the timer cleared is the one started last.
  useEffect(() => () => clearTimeout(leaving.current), []);

  // While an answer is being sent, Back does nothing.
  useEffect(() => (isLoading ? addBackListener(() => true) : undefined), [isLoading]);

  // Panning down is switched off, so the sheet isn't dragged away without an answer. While
  // loading, the content is hidden from screen readers as well as from sight.
  return (
    <KBottomSheet
      ref={sheetRef}
      name="VerificationSuggestionBottomSheet"
      hideHandleIndicator
      enablePanDownToClose={false}
      onDismiss={() => !isLoading && answers?.onLeave?.()}
    >
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <View aria-hidden={isLoading} style={[styles.column, isLoading && styles.hidden]}>
          <PartnerLogos isSmall />
          <KText type="p-sm" style={styles.success}>
            {t('you_ve_logged_in_successfully_your_identity_has_been_verified')}
          </KText>
          <View style={styles.box}>
            <VerifiedChip accountType={AccountType.INDIVIDUAL} />
            <KText type="h-lg" accessibilityRole="header" style={styles.title}>
              {t('receive_a_verified_badge_on_your_profile')}
            </KText>
            <KText type="p-sm" style={styles.info}>
              {t('your_profile_name_will_be_updated_to_match_your_imID')}
            </KText>
          </View>
          <View style={styles.buttons}>
            <KButton fullWidth type="primary" title={t('receive_badge')} onPress={() => answers?.onConfirm()} />
            <KButton fullWidth type="highlight" title={t('not_now')} onPress={() => answers?.onCancel()} />
          </View>
        </View>
        {isLoading && (
          <View style={styles.spinner}>
            <KActivityIndicator />
          </View>
        )}
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * `spinner` is positioned absolutely over the content and so adds no height of its own.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { backgroundColor: colors.bgPrimary, paddingTop: 40, paddingHorizontal: 24, paddingBottom: 32 },
    column: { alignItems: 'center', gap: 24 },
    /** Invisible, but still laid out, so that the sheet keeps its height. */
    hidden: { opacity: 0, pointerEvents: 'none' },
    spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    success: { color: colors.text200, textAlign: 'center' },
    box: {
      alignSelf: 'stretch',
      alignItems: 'center',
      gap: 12,
      paddingVertical: 16,
      paddingHorizontal: 24,
      borderWidth: 1,
      borderColor: colors.border100,
      borderRadius: 16,
    },
    title: { color: colors.text200, textAlign: 'center' },
    info: { color: colors.text300, textAlign: 'center' },
    buttons: { alignSelf: 'stretch', gap: 12 },
  });
