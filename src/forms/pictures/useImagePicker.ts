import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { pickPictures, reducePicture, type PictureLimits, type PictureSource } from '@/platform/pictures';
import { cameraAccessBottomSheetRef, kActionSheetRef } from '@/ui/sheets/sheetRefs';

type ImagePickerOptions = Partial<PictureLimits> & {
  /** How many the library may give at once; the camera gives one. */
  count?: number;
};

/**
 * Lets people pick photos for a field. Each is reduced to a JPEG and handed to `onPicked` with the field's key, one after
 * the other; who cancels changes nothing, and who has refused the app their photos is told where to allow it.
 */
export function useImagePicker(
  onPicked: (key: string, address: string) => void,
  { count = 1, width = 2400, height = 2400, quality = 0.8 }: ImagePickerOptions = {},
) {
  const { t } = useTranslation();
  const running = useRef(new Set<Promise<void>>());
  const [pending, setPending] = useState<string[]>([]);

  const deliver = async (key: string, addresses: string[]) => {
    setPending((keys) => [...keys, ...addresses.map(() => key)]);
    for (const address of addresses) {
      const reduced = await reducePicture(address, { width, height, quality }).catch((error) => {
        console.error('Image resize error:', error);
        return address;
      });
      onPicked(key, reduced);
      setPending((keys) => keys.filter((_, index) => index !== keys.indexOf(key)));
    }
  };

  const pick = async (source: PictureSource, key: string) => {
    if (count < 1) return;
    const picked = await pickPictures(source, source === 'camera' ? 1 : count).catch((error) => {
      console.error('Picking a photo failed:', error);
      return [];
    });
    if (picked === 'refused') return cameraAccessBottomSheetRef.current?.open();
    const delivery = deliver(key, picked);
    running.current.add(delivery);
    await delivery.finally(() => running.current.delete(delivery));
  };

  const pickFromLibrary = (key: string) => pick('library', key);
  const pickFromCamera = (key: string) => pick('camera', key);

  const handleMediaSelection = (choice: number, key: string) => {
    if (choice === 0) pickFromLibrary(key);
    if (choice === 1) pickFromCamera(key);
  };

  return {
    pickFromLibrary,
    pickFromCamera,
    /** 0 is the library, 1 the camera, as the action sheet has them. */
    handleMediaSelection,
    /** Asks for the source first. */
    choosePicture: (key: string) => {
      Keyboard.dismiss();
      kActionSheetRef.current?.open({
        options: [
          { title: t('choose_from_library'), type: 'primary' },
          { title: t('take_photo'), type: 'secondary' },
        ],
        onSelect: (choice) => handleMediaSelection(choice, key),
      });
    },
    /** The keys of the photos that are picked but not reduced yet, once for each. */
    pending,
    /** Resolves once every picked photo has been handed over. */
    whenDelivered: async () => void (await Promise.all(running.current)),
  };
}
