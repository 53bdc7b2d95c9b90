/*
 * Shows where an ad is and, if getPlaceOnMap finds a position in the item, links to the map. The
 * same `place` decides on both the press handler and the arrow, so the row looks pressable exactly
 * when it is.
 */
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { useOpenRoute } from '@/routing/openRoute';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getPlaceOnMap } from '../maps/getPlaceOnMap';
import Pin from './pin.svg';

/** The ad's place; a press opens the map if its position is known. */
export function ItemLocation({ item }: { item: Partial<ItemViewData> }) {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // The test is on `location` alone: an address without it still gives just the thin strip. The
  // hooks stand above because React needs them to run on each render.
  if (!item.location) return <View style={styles.strip} />;
  const place = getPlaceOnMap(item);

  // The address is preferred to the location as the text.
  return (
    <CAction
      event="showMap"
      onPress={place && (() => openRoute('MapViewScreen', { ...place, adId: item.id }))}
      style={[styles.row, { borderColor: colors.border100 }]}
    >
      <Pin width={20} height={20} color={colors.text100} />
      <TextWrapper color="text" style={styles.text}>
        {item.address || item.location}
      </TextWrapper>
      {place && <RightArrow size="32" />}
    </CAction>
  );
}

const styles = StyleSheet.create({
  strip: { height: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 10,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  text: { flex: 1, marginLeft: 8, fontSize: 15 },
});
