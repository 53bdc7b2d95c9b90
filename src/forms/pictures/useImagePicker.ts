import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { withinTime } from '@/common/withinTime';
import { pickPictures, type PictureLimits, type PictureSource } from '@/platform/pictures';
import { cameraAccessBottomSheetRef, kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { reduceForUpload } from './reduceForUpload';

const LIMIT = 30_000;

type ImagePickerOptions = Partial<PictureLimits> & {
  /** For photos from the camera; as for the others unless given. */
  camera?: PictureLimits;
};

/**
 * Lets people pick photos for a field. Each is reduced to a JPEG and handed to `onPicked` with the field's key, one after
 * the other; who cancels changes nothing, and who has refused the app their photos is told where to allow it.
 */
export function useImagePicker(
  onPicked: (key: string, address: string) => void,
  { width = 2400, height = 2400, quality = 0.8, camera }: ImagePickerOptions = {},
) {
  const { t } = useTranslation();
  const running = useRef(new Set<Promise<void>>());
  const [pending, setPending] = useState<string[]>([]);

  const begin = (key: string, photos = 1) => setPending((keys) => [...keys, ...Array(photos).fill(key)]);
  const end = (key: string) => setPending((keys) => keys.filter((_, index) => index !== keys.indexOf(key)));

  // Phones may still fetch a photo after their picker has closed, so it is under way from the start.
  const pick = async (source: PictureSource, key: string, count: number) => {
    begin(key);
    const picked = await pickPictures(source, source === 'camera' ? 1 : count).catch((error) => {
      console.error('Picking a photo failed:', error);
      return [];
    });
    end(key);
    if (picked === 'refused') return cameraAccessBottomSheetRef.current?.open();
    begin(key, picked.length);
    const limits = (source === 'camera' && camera) || { width, height, quality };
    for (const address of picked) {
      onPicked(key, await reduceForUpload(address, limits));
      end(key);
    }
  };

  const start = (source: PictureSource, key: string, count: number) => {
    if (count < 1) return;
    const run: Promise<void> = pick(source, key, count).finally(() => running.current.delete(run));
    running.current.add(run);
  };

  return {
    /** Asks whether to take photos from the library, up to `count` at once, or one with the camera. */
    choosePicture: (key: string, count = 1) => {
      Keyboard.dismiss();
      kActionSheetRef.current?.open({
        options: [
          { title: t('choose_from_library'), type: 'primary' },
          { title: t('take_photo'), type: 'secondary' },
        ],
        onSelect: (choice) => start(choice === 0 ? 'library' : 'camera', key, count),
      });
    },
    /** The keys of the photos on their way to `onPicked`, once for each. */
    pending,
    /** Resolves once every picked photo has been handed over; rejects when one never comes, and waits for it no more. */
    whenDelivered: async () => {
      await withinTime(Promise.all(running.current), LIMIT).finally(() => running.current.clear());
    },
  };
}
