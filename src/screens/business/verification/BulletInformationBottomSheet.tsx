/*
 * Shows a titled list of points in a sheet, with an optional footer and a button to start over. A
 * parent opens it through the ref with a BulletInformationData object, which useFilledSheet
 * returns as args. Both ways out, to the support team and to a new start, close the sheet before
 * they do anything else.
 */
import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { type ColorValue, StyleSheet } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { BulletListContent } from './BulletListContent';

/**
 * Just the title and the items are required. Each optional field adds its part when given:
 * footerInfo and footerLinkText share one paragraph and work alone or together.
 */
export type BulletInformationData = {
  title: string;
  items: string[];
  bulletColor?: ColorValue;
  footerInfo?: string;
  /** Leads to the support team. */
  footerLinkText?: string;
  /** Starts over; without it there is no button. */
  onAction?: () => void;
};

export type BulletInformationHandle = SheetHandle<[data: BulletInformationData]>;

/** Lists points, such as the reasons of a refusal, with buttons for what to do next. */
export function BulletInformationBottomSheet({ ref }: { ref: RefObject<BulletInformationHandle | null> }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const { sheetRef, args, close } = useFilledSheet(ref);
  // args can be missing, as the sheet is rendered before it is first opened. The empty object and
  // the empty list keep the code below from failing then.
  const { title, items = [], bulletColor, footerInfo, footerLinkText, onAction } = args ?? {};

  // The sheet is closed first so that it doesn't stay open over the support screen, which is
  // reached through its parent navigator.
  const openSupport = () => {
    close();
    openRoute('SettingsNavigator', { screen: 'ContactSupportScreen' });
  };

  const startOver = () => {
    close();
    onAction?.();
  };

  // The footer's paragraph appears if it has a text or a link. The space after footerInfo
  // separates it from the link, as in "Any questions? Contact us". Its key is the text itself, so
  // another footerInfo mounts a new element instead of updating the old one. The button depends on
  // onAction alone, so a list meant just for reading has none.
  return (
    <KBottomSheet ref={sheetRef} name="bulletInformationBottomSheet">
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <KText type="display-xl" accessibilityRole="header" style={styles.text}>
          {title}
        </KText>
        <BulletListContent items={items} bulletColor={bulletColor} />
        {!!(footerInfo || footerLinkText) && (
          <KText key={footerInfo} type="p-md" style={styles.text}>
            {footerInfo && `${footerInfo} `}
            {!!footerLinkText && (
              <KText type="p-md" accessibilityRole="link" style={styles.link} onPress={openSupport}>
                {footerLinkText}
              </KText>
            )}
          </KText>
        )}
        {onAction && (
          <KButton fullWidth type="primary" title={t('start_over')} style={styles.button} onPress={startOver} />
        )}
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * Built from the theme by useStyles, since the colours differ between themes and can't be fixed
 * when the module loads.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 16, paddingTop: 6, paddingHorizontal: 24, paddingBottom: 32, backgroundColor: colors.bgPrimary },
    text: { color: colors.text100 },
    link: { color: colors.textBrand, textDecorationLine: 'underline' },
    button: { marginTop: 8 },
  });
