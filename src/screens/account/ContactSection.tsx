/*
 * Draws a heading above a rounded card and puts a separator before each row but the first.
 */
import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/KText';
import { RowSeparator } from '@/ui/RowSeparator';
import { useAppTheme } from '@/ui/useAppTheme';

/** A titled card of contact rows, with a line between them. */
export function ContactSection({ title, children }: { title: string; children: ReactNode }) {
  const { colors } = useAppTheme();

  // `Children.toArray` drops null and false, so a row left out by a condition leaves no stray
  // line: three rows, one of them false, get one separator.
  return (
    <View>
      <KText type="h-md" accessibilityRole="header" style={[styles.title, { color: colors.text100 }]}>
        {title}
      </KText>
      <View style={[styles.card, { backgroundColor: colors.bgPrimary }]}>
        {Children.toArray(children).map((row, index) => (
          <Fragment key={index}>
            {index > 0 && <RowSeparator style={styles.separator} />}
            {row}
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the rows' backgrounds to the card's rounded corners.
 */
const styles = StyleSheet.create({
  title: { fontWeight: '700', marginLeft: 4, marginBottom: 8 },
  card: { borderRadius: 24, overflow: 'hidden' },
  separator: { marginHorizontal: 20 },
});
