/*
 * Gives the language and theme sheets their common frame: a heading, the choices and room at the
 * bottom. `ref` goes straight to `KBottomSheet`, so its holder presents and dismisses the sheet,
 * and no open state is kept here.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import type { ReactNode, RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The menu that holds the sheet opens it through this. */
export type ChoiceSheetRef = RefObject<KBottomSheetHandle | null>;

/**
 * `name` only goes to the sheet below; the person sees `title`.
 */
type ChoiceSheetProps = { ref: ChoiceSheetRef; name: string; title: string; children: ReactNode };

/** A titled sheet for a choice that takes effect at once. */
export function ChoiceSheet({ ref, name, title, children }: ChoiceSheetProps) {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();

  // The bottom inset is known only at run time, so it is added to the fixed styles here.
  return (
    <KBottomSheet ref={ref} name={name}>
      <BottomSheetView style={[styles.content, { paddingBottom: bottom }]}>
        <KText type="h-xl" accessibilityRole="header" style={{ color: colors.text100 }}>
          {title}
        </KText>
        {children}
      </BottomSheetView>
    </KBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingTop: 4 } });
