/*
 * Renders an ad's attributes in two layouts that differ in how they treat several values.
 * GroupedAttributes joins them with commas beside the name, while AttributeList stacks them below
 * it through Values. Both take a value that is plain text or a collection of texts, and
 * Object.values reads arrays and keyed objects alike. So { a: 'Red', b: 'Blue' } becomes "Red,
 * Blue" in a group and two ticked lines in a list.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ItemAttribute } from '@/api/endpoints/ItemViewData';
import Check from '@/img/check.svg';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * The null test is needed because `typeof null` is 'object': without it, null would pass for a
 * collection.
 */
const isPlain = (value: ItemAttribute['value']) => typeof value !== 'object' || value === null;

/** Attributes by group: name and value in two columns, or only the values if they have no name. */
export const GroupedAttributes = ({ groups }: { groups: Record<string, ItemAttribute[]> }) =>
  Object.entries(groups).map(([title, attributes]) => (
    <View key={title} style={styles.group}>
      <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
        {title}
      </TextWrapper>
      {attributes.map(({ icon, name, value }, index) =>
        name ? (
          <View key={index} style={styles.row}>
            <AttributeIcon icon={icon} />
            <TextWrapper color="light" style={styles.half}>
              {name}
            </TextWrapper>
            <TextWrapper selectable color="text" style={styles.otherHalf}>
              {isPlain(value) ? value : Object.values(value ?? {}).join(', ')}
            </TextWrapper>
          </View>
        ) : (
          <Values key={index} value={value} />
        ),
      )}
    </View>
  ));

/** Names on the left, values on the right; several values stand below their name. */
export const AttributeList = ({ attributes, style }: { attributes: ItemAttribute[]; style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    {attributes.map(({ icon, name, value }, index) =>
      isPlain(value) ? (
        <View key={index} style={styles.row}>
          <AttributeIcon icon={icon} />
          <TextWrapper color="light" style={styles.name}>
            {name}
          </TextWrapper>
          <TextWrapper selectable color="text" style={styles.value}>
            {value}
          </TextWrapper>
        </View>
      ) : (
        <View key={index}>
          <TextWrapper color="light" style={styles.nameAbove}>
            {name}
          </TextWrapper>
          <View style={styles.indented}>
            <Values value={value} />
          </View>
        </View>
      ),
    )}
  </View>
);

/**
 * Serves the nameless attributes of a group and the collections of a list. A plain value is a line
 * without a tick.
 */
function Values({ value }: Pick<ItemAttribute, 'value'>) {
  const { colors } = useAppTheme();

  if (typeof value !== 'object' || value === null) {
    return (
      <TextWrapper selectable color="text" style={styles.alone}>
        {value}
      </TextWrapper>
    );
  }
  // Keys that look like whole numbers come first, in ascending order, whatever order the server
  // sent: { 2: 'b', 1: 'a' } gives a, then b. Other keys keep their order.
  return Object.values(value).map((text, index) => (
    <View key={index} style={styles.checked}>
      <Check width={12} height={12} color={colors.text100} />
      <TextWrapper selectable color="text" style={styles.checkedText}>
        {text}
      </TextWrapper>
    </View>
  ));
}

/**
 * Stands before the name in its row, so what it returns decides where the name begins.
 */
function AttributeIcon({ icon }: Pick<ItemAttribute, 'icon'>) {
  const { colors } = useAppTheme();
  // No icon takes no room: the name starts at the row's edge.
  if (!icon) return null;
  // The word 'space' stands for an empty box of the icon's size. With its margin it takes 18 + 6 =
  // 24, so the name lines up with those of rows that have a picture.
  if (icon === 'space') return <View style={styles.icon} />;
  // Other values are used as the picture's address; the tint recolours it to suit the theme.
  return <CachedImage source={{ uri: icon }} resizeMode="contain" tintColor={colors.text200} style={styles.icon} />;
}

/**
 * In groups, name and value get equal shares of the row. In lists, a value takes the width it
 * needs up to 60%, and the name gets the rest.
 */
const styles = StyleSheet.create({
  group: { marginBottom: 20 },
  title: { fontSize: 18, fontWeight: '800', marginBottom: 4 },
  row: { flexDirection: 'row', paddingVertical: 5 },
  icon: { width: 18, height: 18, marginTop: 2, marginRight: 6 },
  half: { flex: 1, fontSize: 16 },
  otherHalf: { flex: 1, fontSize: 16, marginLeft: 16 },
  name: { flex: 1, fontSize: 16 },
  value: { maxWidth: '60%', fontSize: 16, marginLeft: 16, textAlign: 'right' },
  nameAbove: { fontSize: 16, paddingVertical: 5 },
  indented: { marginLeft: 6 },
  alone: { fontSize: 16, paddingVertical: 5 },
  checked: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 4 },
  checkedText: { flex: 1, fontSize: 15 },
});
