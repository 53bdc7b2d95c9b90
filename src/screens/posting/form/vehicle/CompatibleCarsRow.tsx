/*
 * Lists the cars chosen for a part, one line of columns for each, and lets people swipe a car away
 * or add one from the selector screen. The lines are drawn from the attribute's valueStringList,
 * not from the form value; addCar and removeCar change both together through form.change. A locked
 * attribute gets plain lines, with neither a delete button nor the button to add.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SwipeableRow } from '@/frames/swipe/SwipeableRow';
import Delete from '@/img/delete.svg';
import { useOpenRoute } from '@/routing/openRoute';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useAdForm } from '../AdFormContext';
import type { RowProps } from '../RowProps';
import { addCar, removeCar } from './compatibleCars';

/** The cars that a part fits. */
export function CompatibleCarsRow({ attribute }: RowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const form = useAdForm();
  const openRoute = useOpenRoute();
  const { name, disabled, valueStringList = [], maxItems } = attribute;
  const isLocked = Number(disabled) === 1;
  // A missing or zero maxItems means no limit. With a maxItems of 3, the button to add is there
  // for two cars and goes away at the third.
  const hasRoom = !Number(maxItems) || valueStringList.length < Number(maxItems);

  // The selector hands back ids and names apart: the ids end up in the form value, the names in
  // the displayed list.
  const add = () =>
    openRoute('CarCompatSelectorScreen', { selectValue: (ids, names) => form.change(addCar(name, ids, names)) });

  const deleteButton = {
    image: Delete,
    backgroundColor: '#d80027',
    accessibilityLabel: t('delete'),
    // The place is an index into valueStringList. removeCar drops the same index from the ids, so
    // the two lists have to stay in the same order.
    onPress: (place: number) => form.change(removeCar(name, place)),
  };

  return (
    <>
      {valueStringList.map((car, place) => {
        const columns = (
          <View style={[styles.car, { borderColor: colors.border100 }]}>
            {car.map((text, column) => (
              <TextWrapper key={column} color="text" numberOfLines={2} style={styles.column}>
                {text}
              </TextWrapper>
            ))}
          </View>
        );
        return isLocked ? (
          <View key={car.join()}>{columns}</View>
        ) : (
          <SwipeableRow key={car.join()} item={place} rightButtons={() => [deleteButton]}>
            {columns}
          </SwipeableRow>
        );
      })}
      {!isLocked && hasRoom && (
        <CAction onPress={add} style={styles.add}>
          <TextWrapper color="action" style={styles.addText}>
            {t('add_car')}
          </TextWrapper>
        </CAction>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  car: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 60, borderBottomWidth: 1 },
  column: { flex: 1, fontSize: 16 },
  add: { paddingVertical: 24 },
  addText: { fontSize: 17 },
});
