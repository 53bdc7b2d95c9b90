import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { withinTime } from '@/common/withinTime';
import { pickPictures, type PictureLimits, type PictureSource } from '@/platform/pictures';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { cameraAccessBottomSheetRef, kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { reduceForUpload } from './reduceForUpload';

const LIMIT = 30_000;

type ImagePickerOptions = Partial<PictureLimits> & {
  /** For photos from the camera; the same limits as for others unless given. */
  camera?: PictureLimits;
};

/**
 * Lets people pick photos for a field. Each is reduced to a JPEG and passed to `onPicked` with the field's key.
 * Cancelling changes nothing; people who refused the app their photos are told where to allow it. If a phone can't load
 * one of the photos, it delivers none, and an error is shown.
 */
export function useImagePicker(
  onPicked: (key: string, address: string) => void,
  { width = 2400, height = 2400, quality = 0.8, camera }: ImagePickerOptions = {},
) {
  const { t } = useTranslation();
  /** The picks under way; each resolves to whether its photos reached `onPicked`. */
  const [running] = useState(() => new Set<Promise<boolean>>());
  const [pending, setPending] = useState<string[]>([]);

  // After the form has closed, no error is shown for its photos.
  useEffect(() => () => running.clear(), [running]);

  const begin = (key: string, photos = 1) => setPending((keys) => [...keys, ...Array(photos).fill(key)]);
  const end = (key: string) => setPending((keys) => keys.filter((_, index) => index !== keys.indexOf(key)));

  // Phones may still load a photo after their picker has closed, so it counts as under way from the start.
  const pick = async (source: PictureSource, key: string, count: number) => {
    begin(key);
    const picked = await pickPictures(source, source === 'camera' ? 1 : count).catch((error) => {
      console.error('Picking a photo failed:', error);
      return 'failed' as const;
    });
    end(key);
    if (typeof picked === 'string') return picked;
    begin(key, picked.length);
    const limits = (source === 'camera' && camera) || { width, height, quality };
    for (const address of picked) {
      onPicked(key, await reduceForUpload(address, limits));
      end(key);
    }
    return 'delivered';
  };

  const start = (source: PictureSource, key: string, count: number) => {
    if (count < 1) return;
    const run: Promise<boolean> = pick(source, key, count).then((outcome) => {
      // False after the form has closed, or after `waitForPhotos` has shown a timeout.
      const isAwaited = running.delete(run);
      if (isAwaited && outcome === 'refused') cameraAccessBottomSheetRef.current?.open();
      if (isAwaited && outcome === 'failed')
        store.dispatch(openMessageOverlay({ title: t('something_went_wrong'), type: 'error' }));
      return outcome === 'delivered';
    });
    running.add(run);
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
    /** The keys of the photos under way, one entry for each photo. */
    pending,
    /**
     * Waits under the loading veil for the photos under way, and returns whether the form may be sent. After an error
     * people may send it again, without the missing photo.
     */
    waitForPhotos: async () => {
      if (!running.size) return true;
      const outcomes = await withLoadingVeil(async () => ({ data: await withinTime(Promise.all(running), LIMIT) }));
      running.clear();
      return !!outcomes?.every(Boolean);
    },
  };
}
