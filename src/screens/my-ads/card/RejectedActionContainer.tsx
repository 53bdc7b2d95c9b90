/*
 * Draws the reason for an ad's rejection and a button to correct the ad. The two are independent,
 * so either may appear alone, and without both nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { KActionButton } from '@/ui/buttons/KActionButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import EditIcon from './icons/edit.svg';

/**
 * `fixProblem` receives the whole ad; the card passes its `edit` action here.
 */
type RejectedActionContainerProps = { item: MyItemCardData; fixProblem: (ad: MyItemCardData) => void };

/** Why an ad was rejected, with the button to correct it. */
export function RejectedActionContainer({ item, fixProblem }: RejectedActionContainerProps) {
  const { colors } = useAppTheme();
  // The button's title comes with the ad instead of from the translations, unlike the titles on
  // inactive cards.
  const { note, can_fix, fix_button_title } = item;

  return (
    <>
      {!!note && (
        <KText type="p-xs" style={[styles.note, { color: colors.textError }]}>
          {note}
        </KText>
      )}
      {!!can_fix && (
        <View style={styles.button}>
          <KActionButton
            type="secondary"
            icon={<EditIcon />}
            title={fix_button_title}
            onPress={() => fixProblem(item)}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  note: { marginBottom: 16 },
  button: { flexDirection: 'row', minHeight: 36, marginBottom: 16 },
});
