import { isValidElement, type ReactElement, use } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ToastShowParams } from 'react-native-toast-message';
import { showToast } from './showToast';
import { ToastBottom } from './ToastBottom';
import type { Theme } from '../theme/theme';
import { useStyles } from '../theme/useStyles';
import { HintCheckmark } from '../icons/HintCheckmark';

export type ToastOptions = {
  message: string;
  /** In pixels from the bottom edge; by default just above the tab bar or the page's own buttons. */
  bottomOffset?: number;
  /** In place of the check mark. */
  icon?: ReactElement;
  showIcon?: boolean;
  styles?: { container?: StyleProp<ViewStyle>; text?: StyleProp<TextStyle> };
  /** Options of the toast package; they override all others. */
  toastProps?: ToastShowParams;
};

/** Returns a function that shows a short confirmation above the tab bar. */
export function useToast() {
  const styles = useStyles(makeStyles);
  const toastBottom = use(ToastBottom);

  return ({ message, bottomOffset = toastBottom, icon, showIcon = true, styles: own, toastProps }: ToastOptions) => {
    const shownIcon = isValidElement(icon) ? icon : <HintCheckmark />;
    showToast(
      message,
      {
        contentContainerStyle: [styles.container, own?.container],
        text1Style: [styles.text, own?.text],
        icon: showIcon ? shownIcon : undefined,
      },
      { bottomOffset, ...toastProps },
    );
  };
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      width: '90%',
      marginHorizontal: 16,
      padding: 12,
      borderRadius: 12,
      backgroundColor: colors.bgCopyToast,
      boxShadow: '0 4px 8px rgba(0, 0, 0, 0.2)',
    },
    text: {
      flex: 1,
      color: colors.controlWhite,
      fontFamily: 'Kelvo-Medium',
      fontSize: 15,
      lineHeight: 24,
      fontWeight: '500',
    },
  });
