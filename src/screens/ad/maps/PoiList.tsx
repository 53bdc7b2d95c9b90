/*
 * Lists name and distance pairs under a heading, and holds one switch between distances and
 * walking times for the whole list. Each row falls back to its distance when it has no walking
 * time, so a press can leave some rows unchanged.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Walk from './walk.svg';

/** Places nearby with their distances; a press on any distance switches all of them to walking times. */
export function PoiList({ title, data = [] }: NonNullable<ItemViewData['poilist']>) {
  const { colors } = useAppTheme();
  // Kept here and not in the rows, so that they switch together.
  const [isWalking, setIsWalking] = useState(false);

  // The icon and the text both test `walking`, so the walking figure doesn't appear for a row that
  // lacks one. Rows are keyed by index, which allows two places with the same name.
  return (
    <View style={styles.list}>
      <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
        {title}
      </TextWrapper>
      {data.map(([name, value, walking], index) => (
        <View key={index} style={styles.row}>
          <TextWrapper color="text" style={styles.name}>
            {name}
          </TextWrapper>
          <CAction hitSlop={10} onPress={() => setIsWalking(!isWalking)} style={styles.distance}>
            {isWalking && !!walking && <Walk width={16} height={16} color={colors.text200} />}
            <TextWrapper color="text" style={styles.value}>
              {(isWalking && walking) || value}
            </TextWrapper>
          </CAction>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 24 },
  title: { fontSize: 18, fontWeight: '800', marginBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 6 },
  name: { flex: 1, fontSize: 15 },
  distance: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { fontSize: 15 },
});
