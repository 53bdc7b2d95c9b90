/*
 * Builds a card from a header, an optional list of rows and an optional foot. The title fields go
 * to `AccountSectionHeader`, each entry of `rows` becomes an `AccountScreenRow`, and the remaining
 * view properties go to the outer view.
 */
import type { Key, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { AccountScreenRow, type AccountScreenRowProps } from './AccountScreenRow';
import { AccountSectionHeader, type AccountSectionHeaderProps } from './AccountSectionHeader';

export type AccountSectionProps = Omit<ViewProps, 'style' | 'children'> &
  Omit<AccountSectionHeaderProps, 'children'> & {
    headerChildren?: ReactNode;
    /**
     * A row without a `key` is identified by its position, so give keys to rows that may be
     * reordered or removed.
     */
    rows?: (AccountScreenRowProps & { key?: Key })[];
    hideDivider?: boolean;
    footerChildren?: ReactNode;
    style?: StyleProp<ViewStyle>;
  };

/** A card of the account and settings menus. */
export function AccountSection({
  label,
  labelType,
  title,
  titleType,
  titleStyle,
  renderRight,
  headerChildren,
  rows = [],
  hideDivider,
  footerChildren,
  style,
  ...props
}: AccountSectionProps) {
  const styles = useStyles(makeStyles);
  const header = { label, labelType, title, titleType, titleStyle, renderRight };
  // The same element serves above the rows and above the foot, each time only if that part exists.
  // A card with both gets two lines, and one with just a header gets none.
  const divider = !hideDivider && <View style={styles.divider} />;

  // `style` comes last and can override the card's look. In the rows, `containerStyle` is set
  // after the spread, so one given with a row is replaced.
  return (
    <View {...props} style={[styles.card, style]}>
      <AccountSectionHeader {...header}>{headerChildren}</AccountSectionHeader>
      {rows.length > 0 && (
        <>
          {divider}
          <View style={styles.rows}>
            {rows.map(({ key, ...row }, position) => (
              <AccountScreenRow {...row} key={key ?? position} containerStyle={styles.row} />
            ))}
          </View>
        </>
      )}
      {!!footerChildren && (
        <>
          {divider}
          {footerChildren}
        </>
      )}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { gap: 4, padding: 20, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.bgPrimary },
    divider: { height: 1, marginTop: 20, backgroundColor: colors.border100 },
    rows: { gap: 13, marginTop: 16 },
    row: { paddingRight: 6 },
  });
