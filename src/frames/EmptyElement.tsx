/*
 * Centres an optional icon, a title and an optional description in the space its parent leaves, in
 * colours of the current theme.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type EmptyElementProps = { icon?: ReactNode; title?: string; description?: string };

export function EmptyElement({ icon, title, description }: EmptyElementProps) {
  const { dark, colors } = useAppTheme();

  // An empty description counts as none, so its text element is left out. The title's element is
  // drawn even without a title.
  return (
    <View style={styles.place}>
      {icon}
      <KText type="h-lg" style={[styles.title, { color: colors.text100 }]}>
        {title}
      </KText>
      {!!description && (
        <KText type="p-sm" style={[styles.text, { color: dark ? colors.text300 : colors.text400 }]}>
          {description}
        </KText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignSelf: 'center', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 40 },
  title: { textAlign: 'center', marginBottom: 8 },
  text: { textAlign: 'center' },
});
