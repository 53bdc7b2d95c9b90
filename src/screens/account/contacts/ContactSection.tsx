/*
 * Wraps its children in a borderless block and draws a separator before each row but the first.
 * `Children.toArray` flattens nested lists and drops null and false, so a conditional row that is
 * left out gets no separator: two phones and a hidden third row give one line, not two.
 */
import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { RowSeparator } from '@/ui/rows/RowSeparator';

/** A titled card of contact rows, with a line between them. */
export const ContactSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <KSectionBlock
    title={title}
    titleType="h-md"
    titleComponentStyle={styles.title}
    noPadding
    noBorder
    containerOuterStyle={styles.card}
  >
    {Children.toArray(children).map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <RowSeparator style={styles.separator} />}
        {row}
      </Fragment>
    ))}
  </KSectionBlock>
);

const styles = StyleSheet.create({
  title: { fontWeight: '700', marginLeft: 4 },
  card: { borderRadius: 24 },
  separator: { marginHorizontal: 20 },
});
