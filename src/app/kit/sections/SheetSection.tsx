/*
 * Opens bottom sheets that differ in one or two settings and reports which are open and how many
 * have been dismissed. `SheetSection` passes the same `watch` callbacks to each sheet. `KitSheet`
 * pairs a button with a sheet of standard content, while `FormSheet` does so with a form that
 * needs hooks of its own. Each pair holds its own ref, so the sheets are presented and dismissed
 * independently.
 */
import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { KBottomSheet, type KBottomSheetProps } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KDropdown } from '@/ui/fields/KDropdown';
import { KInput } from '@/ui/fields/KInput';
import { KRadioButton } from '@/ui/fields/KRadioButton';
import { useBottomSheetInputScroll } from '@/ui/fields/useBottomSheetInputScroll';
import { KText } from '@/ui/text/KText';
import { allBottomSheetsRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { countries } from './InputSection';

export default function SheetSection() {
  const { colors } = useAppTheme();
  const [dismissals, setDismissals] = useState(0);
  const [openSheets, setOpenSheets] = useState<string[]>([]);
  const watch = {
    // `allBottomSheetsRef` is a ref, so a change in it renders nothing. Its keys are copied into
    // state on each sheet's `onChange`, and the text is therefore only as recent as the last such
    // call.
    onChange: () => setOpenSheets(Object.keys(allBottomSheetsRef.current ?? {})),
    // The updater form counts correctly even when several sheets are dismissed before the next
    // render.
    onDismiss: () => setDismissals((known) => known + 1),
  };

  return (
    <View style={{ gap: 12 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Open: {openSheets.join(', ') || 'none'}. Dismissed: {dismissals}
      </KText>
      <KitSheet title="Plain sheet" name="plain" {...watch} />
      <KitSheet title="Deaf to back" name="deaf" backHandlerDisabled {...watch} />
      <KitSheet title="Not to be dragged" name="fixed" enablePanDownToClose={false} {...watch} />
      <KitSheet
        title="Tall sheet"
        name="tall"
        snapPoints={['90%']}
        enableDynamicSizing={false}
        hideHandleIndicator
        {...watch}
      />
      <FormSheet {...watch} />
    </View>
  );
}

/**
 * `{...props}` comes after `name="form"`, so a name passed in would replace it. `SheetSection`
 * passes only the callbacks.
 */
function FormSheet(props: Omit<KBottomSheetProps, 'children'>) {
  const sheet = useRef<KBottomSheetHandle>(null);

  return (
    <>
      <KButton type="secondary" title="Form" onPress={() => sheet.current?.present()} />
      <KBottomSheet ref={sheet} name="form" {...props}>
        <FormSheetContent />
      </KBottomSheet>
    </>
  );
}

/**
 * A component of its own so that its hooks run below `KBottomSheet` and see the contexts present
 * there. Called in `FormSheet`, they would run outside the sheet.
 */
function FormSheetContent() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // `useRoute` throws when no screen surrounds the component, so the heading also proves that the
  // route can be reached from inside a sheet.
  const route = useRoute();
  // Only the 'Amount' field uses `handleFocus`; the phone field above it does without. The large
  // bottom padding of the scroll view gives the content room to scroll.
  const { handleFocus } = useBottomSheetInputScroll({ scrollConfig: { offset1: 200 } });

  return (
    <KBottomSheetScrollView contentContainerStyle={{ gap: 16, padding: 20, paddingBottom: 900 }}>
      <KText type="h-2xl" style={{ color: colors.text100 }}>
        On {route.name}
      </KText>
      <KRadioButton size="lg" label={t('add_funds')} tooltipText={t('activate_info')} />
      <KInput isBottomSheetInput label={t('phone')} type="phone" countryOptions={countries} />
      <KInput isBottomSheetInput label="Amount" type="number" onFocus={handleFocus} />
    </KBottomSheetScrollView>
  );
}

/**
 * `title` is taken out for the button and the heading. Everything else goes straight to
 * `KBottomSheet`, which is how each sample sets its own behaviour. The last button dismisses
 * through the same ref that presented the sheet, so a sheet can be closed even where dragging or
 * the back button is turned off.
 */
function KitSheet({ title, ...props }: Omit<KBottomSheetProps, 'children'> & { title: string }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const sheet = useRef<KBottomSheetHandle>(null);

  return (
    <>
      <KButton type="secondary" title={title} onPress={() => sheet.current?.present()} />
      <KBottomSheet ref={sheet} {...props}>
        <KBottomSheetScrollView contentContainerStyle={{ gap: 16, padding: 20, paddingBottom: 32 }}>
          <KText type="h-2xl" style={{ color: colors.text100 }}>
            {title}
          </KText>
          <KText type="p-md" style={{ color: colors.text100 }}>
            {t('account_verify_info')}
          </KText>
          <KInput isBottomSheetInput label="Up to 250" type="number" defaultValue="25" maxValue={250} />
          <KInput isBottomSheetInput label={t('phone')} type="phone" countryOptions={countries} />
          <KDropdown options={['1', '2', '3']} style={{ backgroundColor: colors.controlDefault }} />
          <KButton type="primary" title={t('close')} fullWidth onPress={() => sheet.current?.dismiss()} />
        </KBottomSheetScrollView>
      </KBottomSheet>
    </>
  );
}
