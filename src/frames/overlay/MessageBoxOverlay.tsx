/*
 * Draws one message as a card: scrolling words on top and the ways to close it underneath or in
 * the corner. `showCloseButton` and `buttons` together decide which controls appear, and `type`
 * selects the picture unless `customAlert` replaces it. The component keeps no state; closing
 * always goes through `dismissFct`, which `MessageButton` calls after the button's own handler.
 */
import type { FC } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { SvgProps } from 'react-native-svg';
import activate from '@/img/activate.svg';
import info from '@/img/alert_info.svg';
import confirm from '@/img/alert_success.svg';
import Warning from '@/img/alert_warn.svg';
import bell from '@/img/bell.svg';
import Cross from '@/img/close.svg';
import deactivate from '@/img/deactivate.svg';
import deletion from '@/img/delete.svg';
import heart from '@/img/heart.svg';
import logout from '@/img/logout.svg';
import renew from '@/img/renew.svg';
import unblock from '@/img/unblock.svg';
import update from '@/img/update.svg';
import block from '@/img/userblock.svg';
import verified from '@/img/verified.svg';
import wifi from '@/img/wifi.svg';
import type { MessageOverlayButton, OverlayMessage } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import type { ThemeColors } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { cardShadow } from './cardShadow';
import { readText } from './getShownOverlay';

/** The app's only alert: a picture, a text, and buttons or a single one to close it. */
export function MessageBoxOverlay({
  type,
  buttons,
  customAlert,
  showCloseButton = true,
  dismissFct,
  ...message
}: OverlayMessage & { dismissFct: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // Both limit the card: it keeps 20 free on each side, and its height leaves out the safe areas
  // and another 40. In a frame 800 high with insets of 50 and 30, it can grow to 680, after which
  // the words scroll and the buttons stay in view.
  const { width, height } = useFrameSize();
  const { top, bottom } = useSafeAreaInsets();
  const title = readText(message.title);
  // This may be something other than a string, which is then rendered as it is, without the text
  // style.
  const body = readText(message.body);

  // With both a title and a body, the title is a large heading. Without a body it is set as
  // ordinary text instead. The controls have three cases: the given buttons, a single "close"
  // button if there are none, or only the cross when `showCloseButton` is false, in which case
  // `buttons` are not drawn.
  return (
    <View
      role="alertdialog"
      style={[
        styles.card,
        { width: width - 40, maxHeight: height - top - bottom - 40, backgroundColor: colors.bgPrimary },
      ]}
    >
      <ScrollView style={styles.words} alwaysBounceVertical={false}>
        {customAlert ? <View>{customAlert}</View> : <Picture type={type} />}
        {!!title && !!body && (
          <KText
            type="display-lg"
            style={[styles.title, !showCloseButton && styles.besideCross, { color: colors.text100 }]}
          >
            {title}
          </KText>
        )}
        {!body && (
          <KText type="p-lg" style={{ color: colors.text100 }}>
            {title}
          </KText>
        )}
        {typeof body !== 'string'
          ? body
          : !!body && (
              <KText type="p-md" style={{ color: colors.text200 }}>
                {body}
              </KText>
            )}
      </ScrollView>
      {showCloseButton && buttons && (
        <View style={styles.buttons}>
          {buttons.map((button, i) => (
            <MessageButton key={i} {...button} dismissFct={dismissFct} />
          ))}
        </View>
      )}
      {showCloseButton && !buttons && (
        <CAction onPress={dismissFct} style={[styles.close, { backgroundColor: colors.controlDefault }]}>
          <KText style={[styles.label, { color: colors.text100 }]}>{t('close')}</KText>
        </CAction>
      )}
      {!showCloseButton && (
        <CAction accessibilityLabel={t('close')} onPress={dismissFct} style={styles.cross}>
          <Cross width={14} height={14} color={colors.text100} />
        </CAction>
      )}
    </View>
  );
}

function Picture({ type }: { type?: string }) {
  const { colors } = useAppTheme();
  // An error shows its words without a picture.
  if (type === 'error') return null;
  // A missing or unknown type falls back to the warning picture, which has no tint.
  const { drawing: Drawing, tint } = pictures[type ?? ''] ?? { drawing: Warning };
  // Without a tint no `color` is passed at all, which leaves the drawing's own colours alone.
  return <Drawing width={40} height={40} style={styles.picture} {...(tint && { color: colors[tint] })} />;
}

function MessageButton({
  text,
  style = '',
  onPress,
  buttonCancel,
  dismissFct,
}: MessageOverlayButton & { dismissFct: () => void }) {
  const { colors } = useAppTheme();
  // A missing or unknown style gives the brand-coloured button.
  const { fill, label } = looks(colors)[style] ?? { fill: colors.textBrand, label: colors.textButton };

  const press = () => {
    // The handler runs before the box is dismissed, so if it throws, the box stays open.
    onPress?.();
    // Only `buttonCancel: 0` keeps the box open after a press. An omitted `buttonCancel` closes
    // it, and a "cancel" button closes it even with 0.
    if (style === 'cancel' || buttonCancel !== 0) dismissFct();
  };

  return (
    <CAction onPress={press} style={[styles.button, { backgroundColor: fill }]}>
      <KText style={[styles.label, { color: label }]}>{text}</KText>
    </CAction>
  );
}

/**
 * A function, because the colours depend on the theme at the time of rendering. "constructive" has
 * no fill, so its green label stands directly on the card. The `undefined` in the type makes
 * callers handle styles that are not listed.
 */
const looks = (colors: ThemeColors): Record<string, { fill?: string; label: string } | undefined> => ({
  cancel: { fill: colors.controlDefault, label: colors.text100 },
  destructive: { fill: colors.textError, label: '#fff' },
  constructive: { label: '#0c0' },
  success: { fill: colors.accentMalachite, label: colors.textButton },
});

/** Those without a tint have colours of their own. */
const pictures: Record<string, { drawing: FC<SvgProps>; tint?: keyof ThemeColors } | undefined> = {
  info: { drawing: info, tint: 'text100' },
  confirm: { drawing: confirm },
  renew: { drawing: renew },
  delete: { drawing: deletion },
  deactivate: { drawing: deactivate },
  activate: { drawing: activate },
  bell: { drawing: bell, tint: 'text100' },
  heart: { drawing: heart, tint: 'accentRaspberry' },
  block: { drawing: block },
  unblock: { drawing: unblock },
  logout: { drawing: logout, tint: 'text100' },
  wifi: { drawing: wifi, tint: 'text100' },
  update: { drawing: update },
  verified: { drawing: verified, tint: 'textBrand' },
};

/**
 * Buttons start at 120 wide and then share what is left or lacking. On a 360 wide frame the row is
 * 280; two buttons with their margins take 256, so each grows by 12 to 132. The cross would
 * measure 38 with its padding, and the minimum of 44 makes it easier to hit.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, paddingHorizontal: 20, paddingVertical: 24, ...cardShadow },
  words: { flexGrow: 0 },
  picture: { alignSelf: 'center', marginBottom: 15 },
  title: { marginBottom: 8 },
  besideCross: { paddingRight: 16 },
  buttons: { flexDirection: 'row', marginTop: 10 },
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 120,
    minHeight: 44,
    marginTop: 20,
    marginHorizontal: 4,
    paddingHorizontal: 4,
    paddingVertical: 8,
    justifyContent: 'center',
    borderRadius: 8,
  },
  close: { minHeight: 48, marginTop: 24, padding: 8, justifyContent: 'center', borderRadius: 8 },
  label: { fontSize: 14, fontWeight: '500', fontFamily: 'Kelvo-Medium', textAlign: 'center' },
  cross: {
    position: 'absolute',
    top: 4,
    right: 0,
    minWidth: 44,
    minHeight: 44,
    padding: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
