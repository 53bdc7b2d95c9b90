import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { kActionSheetRef } from '@/ui/sheets/sheetRefs';

const SHEET_LEAVES = 300;

/** Asks whether to change a picture or delete it. Without a picture, people choose one right away. */
export function useChangePicture(choosePicture: (name: string) => void, deletePicture: (name: string) => void) {
  const { t } = useTranslation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  return (name: string, held: unknown) => {
    const isHeld = typeof held === 'string' ? !!held.trim() : !!held;
    if (!isHeld) return choosePicture(name);
    Keyboard.dismiss();
    kActionSheetRef.current?.open({
      options: [
        { title: t('upload_new_photo'), type: 'secondary' },
        { title: t('delete_photo'), type: 'error' },
      ],
      onSelect: (choice) => {
        if (choice === 1) return deletePicture(name);
        // `choosePicture` opens the same sheet, which has to close first.
        timer.current = setTimeout(() => choosePicture(name), SHEET_LEAVES);
      },
    });
  };
}
