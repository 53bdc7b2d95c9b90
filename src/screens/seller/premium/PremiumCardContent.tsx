/*
 * Lists a business's address, opening hours and description, and leaves out each part that is
 * empty. The texts come from `user`, except that the hours also draw on a separate reply. A press
 * on the address opens the map screen, while the hours and a long description open bottom sheets
 * through refs. Each sheet is rendered under the same condition as the control that opens it, so
 * its ref is set whenever that control can be pressed.
 */
import { type ReactNode, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BusinessHoursData } from '@/api/endpoints/BusinessHoursData';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { useOpenRoute } from '@/routing/openRoute';
import { cutText } from '@/screens/ad/view/cutText';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';
import { BusinessHoursBottomSheet } from './BusinessHoursBottomSheet';
import { ClockIcon } from './ClockIcon';
import { getHoursText } from './getHoursText';
import { MapIcon } from './MapIcon';
import type { MovedStyle } from './MovedStyle';
import { Moving } from './Moving';

/**
 * The limit passed to `cutText` for the description; the whole text is then one press away in a
 * sheet.
 */
const PREVIEW_LENGTH = 90;

type PremiumCardContentProps = {
  user: SellerData;
  userId: Id;
  /**
   * May be missing or null, for instance while the hours load; `getHoursText` is given
   * `user.working_hours` as well.
   */
  businessHoursData?: BusinessHoursData | null;
  style: MovedStyle;
};

/** The business's address, opening hours and description. */
export function PremiumCardContent({ user, userId, businessHoursData, style }: PremiumCardContentProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const hoursSheet = useRef<KBottomSheetHandle>(null);
  const { address, description } = user;
  // Text such as '59.3' becomes 59.3, and a missing coordinate becomes NaN. NaN isn't above 0, so
  // such an address gets no map.
  const [latitude, longitude] = [Number(user.latitude), Number(user.longitude)];
  // An empty result hides the row and the sheet together.
  const hoursText = getHoursText(t, businessHoursData, user.working_hours);

  // Reached only when both coordinates are above 0. In `coordinates`, the latitude comes first.
  const showMap = () =>
    openRoute('MapViewScreen', {
      navigationBarTitle: address,
      address,
      coordinates: [latitude, longitude],
      latitude,
      longitude,
    });

  // 'box-none' on the wrappers keeps the gaps between rows from catching touches, which go on to
  // what lies beneath. Each section brings its own divider, so no line is left over when one is
  // absent. The hours sheet loads its data as soon as it is rendered, so its condition also spares
  // a request for a business without hours.
  return (
    <Moving style={style}>
      <View pointerEvents="box-none" style={styles.sections}>
        {(!!address || !!hoursText) && (
          <>
            <View style={styles.divider} />
            <View pointerEvents="box-none" style={styles.menu}>
              {!!address && (
                <MenuRow
                  icon={<MapIcon />}
                  text={address}
                  onPress={latitude > 0 && longitude > 0 ? showMap : undefined}
                />
              )}
              {!!hoursText && (
                <MenuRow icon={<ClockIcon />} text={hoursText} onPress={() => hoursSheet.current?.present()} />
              )}
            </View>
          </>
        )}
        {!!description && (
          <>
            <View style={styles.divider} />
            <Description text={description} />
          </>
        )}
        {!!hoursText && <BusinessHoursBottomSheet ref={hoursSheet} userId={userId} />}
      </View>
    </Moving>
  );
}

/**
 * One line of the menu. The text takes the width between icon and arrow and is cut after a single
 * line, so a long address can't push the arrow out.
 */
function MenuRow({ icon, text, onPress }: { icon: ReactNode; text: string; onPress?: () => void }) {
  const styles = useStyles(makeStyles);

  return (
    <CAction onPress={onPress} style={styles.menuRow}>
      {icon}
      <KText type="p-sm" numberOfLines={1} style={styles.menuText}>
        {text}
      </KText>
      <RightArrow size="24" />
    </CAction>
  );
}

/**
 * Shows the description, shortened if it is long, with a link to a sheet that holds all of it.
 */
function Description({ text }: { text: string }) {
  const { t } = useTranslation();
  const { height } = useFrameSize();
  const styles = useStyles(makeStyles);
  const sheet = useRef<KBottomSheetHandle>(null);
  // Undefined means that nothing had to be cut: the whole text is shown, and neither link nor
  // sheet is rendered.
  const preview = cutText(text, PREVIEW_LENGTH);

  // The text itself takes no touches, so a drag that starts on it reaches what lies beneath; only
  // the link can be pressed. The sheet grows with its text up to 150 less than the window's
  // height, so at most 650 in a window of 800, and longer texts scroll.
  return (
    <View pointerEvents="box-none">
      <View pointerEvents="none">
        <KText type="p-sm" style={styles.text}>
          {preview ?? text}
        </KText>
      </View>
      {preview !== undefined && (
        <>
          <CAction hitSlop={10} onPress={() => sheet.current?.present()} style={styles.more}>
            <KText type="p-sm" style={styles.link}>
              {t('show_more')}
            </KText>
          </CAction>
          <KBottomSheet ref={sheet} name="descriptionSheet" maxDynamicContentSize={height - 150}>
            <KBottomSheetScrollView contentContainerStyle={styles.sheet}>
              <KText type="p-sm" style={[styles.text, styles.wholeText]}>
                {text}
              </KText>
            </KBottomSheetScrollView>
          </KBottomSheet>
        </>
      )}
    </View>
  );
}

/**
 * Shared by the three components above, so a change to `text` affects both the preview and the
 * sheet. `alignSelf` keeps the link's pressable area as narrow as its words instead of the full
 * row.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    sections: { gap: 20, overflow: 'hidden' },
    divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.border100 },
    menu: { gap: 16 },
    menuRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    menuText: { flex: 1, color: colors.text100 },
    text: { color: colors.text100 },
    more: { alignSelf: 'flex-start', marginTop: 6 },
    link: { color: colors.textBrand },
    sheet: { backgroundColor: colors.bgPrimary, paddingHorizontal: 24, paddingBottom: 32 },
    wholeText: { lineHeight: 22 },
  });
