/*
 * Fills a bottom sheet from the arguments that `useFilledSheet` hands over: a title, a description
 * and a button for each option, then one to cancel. A press on an option goes through `choose`,
 * which closes the sheet and reports the choice to `onSelect`; cancelling only closes it. While
 * there are no arguments, the cancel button is all that is drawn.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { KBottomSheet } from './KBottomSheet';
import { KBottomSheetScrollView } from './KBottomSheetScrollView';
import { KButton } from '../buttons/KButton';
import { KText } from '../text/KText';
import { kActionSheetRef } from './sheetRefs';
import type { Theme } from '../theme/theme';
import { useFilledSheet } from './useFilledSheet';
import { useStyles } from '../theme/useStyles';

const OPENING_DELAY = 200;

/**
 * A second mounted sheet needs both props, as with the defaults the two would share one ref and
 * one key.
 */
type KActionSheetProps = {
  reference?: typeof kActionSheetRef;
  /** Its name in `allBottomSheetsRef`: sheets that follow each other need different ones. */
  name?: string;
};

/** A sheet with a choice of actions. All screens share one; a screen can mount another with its own `reference`. */
export function KActionSheet({ reference = kActionSheetRef, name = 'actionSheet' }: KActionSheetProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const { sheetRef, args: config, close } = useFilledSheet(reference, { delay: OPENING_DELAY });

  // Reports the position and not the title: with the options "Edit" and "Delete", a press on
  // "Delete" calls `onSelect(1)`.
  const choose = (index: number) => {
    // Closes first, since `onSelect` may open the sheet again.
    close();
    // `config` belongs to the render that drew the buttons, so it is still the request that was
    // answered, even if closing changes the arguments.
    config?.onSelect(index);
  };

  return (
    <KBottomSheet ref={sheetRef} name={name}>
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        {!!config?.title && (
          <KText type="h-xl" accessibilityRole="header" style={styles.title}>
            {config.title}
          </KText>
        )}
        {!!config?.description && (
          <KText type="p-md" style={styles.description}>
            {config.description}
          </KText>
        )}
        {config?.options.map(({ title, type = 'primary' }, index) => (
          <KButton
            key={index}
            fullWidth
            type={type}
            title={title}
            onPress={() => choose(index)}
            style={styles.button}
          />
        ))}
        <KButton fullWidth type="tertiary" title={t('cancel')} onPress={close} />
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 38 },
    title: { color: colors.text100, marginBottom: 12 },
    description: { color: colors.text100, marginBottom: 28 },
    button: { marginBottom: 12 },
  });
