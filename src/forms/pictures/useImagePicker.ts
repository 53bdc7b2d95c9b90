import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { pickPictures, type PictureLimits, type PictureSource } from '@/platform/pictures';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { cameraAccessBottomSheetRef, kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { createPhotoTasks, type PhotoTasks, type ShowFailure } from './createPhotoTasks';
import { reduceForUpload } from './reduceForUpload';

type ImagePickerOptions = Partial<PictureLimits> & {
  /** For photos from the camera; the same limits as for others unless given. */
  camera?: PictureLimits;
  /** The form's photo tasks, if sending the form also waits for others, such as uploads. */
  tasks?: PhotoTasks;
};

let lastPick = 0;

/** The number of a pick: photos that were picked together share one, later picks have higher ones. */
export const newPick = () => (lastPick += 1);

/** Lets people pick photos and makes them smaller. If one can't be loaded, an error shows and none arrives. */
export function useImagePicker(
  /** Gets each photo, with the field's key and the number of the pick: an earlier pick may arrive later. */
  onPicked: (key: string, address: string, pick: number) => void,
  { width = 2400, height = 2400, quality = 0.8, camera, tasks: formTasks }: ImagePickerOptions = {},
) {
  const { t } = useTranslation();
  const [ownTasks] = useState(createPhotoTasks);
  const tasks = formTasks ?? ownTasks;
  const [pending, setPending] = useState<string[]>([]);

  useEffect(() => ownTasks.open(), [ownTasks]);

  const begin = (key: string, photos = 1) => setPending((keys) => [...keys, ...Array(photos).fill(key)]);
  const end = (key: string) => setPending((keys) => keys.filter((_, index) => index !== keys.indexOf(key)));

  // Phones may still load a photo after their picker has closed, so it counts as under way from the start.
  const pick = async (source: PictureSource, key: string, count: number): Promise<ShowFailure | void> => {
    const number = newPick();
    begin(key);
    const picked = await pickPictures(source, source === 'camera' ? 1 : count).catch((error) => {
      console.error('Picking a photo failed:', error);
      return 'failed' as const;
    });
    end(key);
    if (picked === 'refused') return () => cameraAccessBottomSheetRef.current?.open();
    if (picked === 'failed')
      return () => store.dispatch(openMessageOverlay({ title: t('something_went_wrong'), type: 'error' }));
    begin(key, picked.length);
    const limits = (source === 'camera' && camera) || { width, height, quality };
    for (const address of picked) {
      onPicked(key, await reduceForUpload(address, limits), number);
      end(key);
    }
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
        onSelect: (choice) => {
          if (count > 0) tasks.addPick(pick(choice === 0 ? 'library' : 'camera', key, count));
        },
      });
    },
    /** The keys of the photos under way, one entry for each photo. */
    pending,
    waitForPhotos: tasks.finish,
  };
}
