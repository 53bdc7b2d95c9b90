/*
 * Switches the results between the map and the gallery by writing a new `viewType` into the search
 * filters in the store. The button keeps no state: its picture, its label and the effect of a
 * press all follow from the `viewType` it is given.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useTabBar } from '@/frames/useTabBar';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSearchFilterValues, type ViewType } from '@/store/searchSlice';
import { CAction } from '@/ui/buttons/CAction';
import { ignoreSecondTap } from '@/ui/secondTap';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import GridView from './grid_view.svg';
import MapView from './map_view.svg';

/** The floating button that switches to the map, and from there to the gallery. */
export function MapItemListButtonComponent({ viewType }: { viewType: ViewType }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { tabBarHeight } = useTabBar();
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues);
  // Picture and label show where a press leads, not the current view: on the map they are the grid
  // and "list".
  const isMap = viewType === 'map';
  const Picture = isMap ? GridView : MapView;

  const press = () => {
    // The view being left is remembered, as the back button of `ItemsListScreen` reads it. Someone
    // who came to the map from the list returns to the list with back, but to the gallery with
    // this button.
    dispatch(setSearchFilterValues({ ...filterValues, viewType: isMap ? 'gallery' : 'map', __lastViewType: viewType }));
    // After a press the button means the opposite, so a quick double tap would undo the switch.
    ignoreSecondTap();
  };

  return (
    <CAction onPress={press} style={[styles.button, { bottom: tabBarHeight + 10 }]}>
      <Picture width={18} height={18} color={styles.label.color} />
      <KText style={styles.label}>{t(isMap ? 'list' : 'map')}</KText>
    </CAction>
  );
}

/**
 * The picture takes its colour from `label`, so the two stay alike.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    button: {
      position: 'absolute',
      alignSelf: 'center',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingVertical: 6,
      paddingHorizontal: 24,
      borderRadius: 30,
      backgroundColor: colors.controlBrand100,
      boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    },
    label: { fontSize: 14, lineHeight: 20, fontWeight: '500', fontFamily: 'Kelvo-Medium', color: colors.textButton },
  });
