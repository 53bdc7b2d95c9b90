/*
 * Shows the photos of the ad form with a button to add some and a cross to remove each. Picked
 * pictures go through `add` to `addPhoto`, which puts them into the form's state and starts the
 * upload; the row then renders again from that state. Photos still being uploaded are seen only as
 * a spinner, yet they already take up places. `useImagePicker` and the uploads share
 * `form.photoTasks`.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useImagePicker } from '@/forms/pictures/useImagePicker';
import Cross from '@/img/cross.svg';
import { Spinner } from '@/ui/Spinner';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { ignoreSecondTap } from '@/ui/secondTap';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useAdForm, useAdFormState } from '../AdFormContext';
import { type AdPhoto, isUploaded } from '../readDefinition';
import type { RowProps } from '../RowProps';
import { LostPicture } from './LostPicture';
import { addPhoto, photoLimits } from './uploadPhoto';

/** The photos of the ad. They are uploaded as soon as they are picked. */
export function PhotosRow({ attribute: { max, placeholder } }: RowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const form = useAdForm();
  const photos = useAdFormState((state) => state.photos);
  // A lost photo has neither `id` nor `name`, so it must be let in by `isLost`; otherwise the
  // spinner would stand for it and nobody could remove it.
  const shown = photos.filter((photo) => isUploaded(photo) || photo.isLost);

  const add = (_: string, uri: string, pick: number) => {
    // Photos may arrive late: by then, people may have picked others, so that the row is full.
    if (form.get().photos.length < Number(max)) addPhoto(form, uri, pick);
  };

  const remove = (photo: AdPhoto) => {
    // The next photo takes the place of this one.
    ignoreSecondTap();
    // Photos are compared as objects, so another one with the same `uri` stays. Leaving the list
    // also tells a running upload that its photo was deleted. Only photos with an `id` are noted
    // in `removedPhotoIds`.
    form.change(({ removedPhotoIds, ...state }) => ({
      photos: state.photos.filter((other) => other !== photo),
      removedPhotoIds: photo.id === undefined ? removedPhotoIds : [...removedPhotoIds, photo.id],
      hasEntries: true,
    }));
  };

  const { choosePicture, pending } = useImagePicker(add, { ...photoLimits, tasks: form.photoTasks });
  // With a `max` of 10, four photos and two pending picks, 10 - 4 - 2 = 4 may still be picked. If
  // `max` is undefined, this is NaN, and the button stays hidden.
  const free = Number(max) - photos.length - pending.length;

  return (
    <View style={styles.block}>
      {!!placeholder && (
        <TextWrapper color="veryLight" style={styles.note}>
          {placeholder}
        </TextWrapper>
      )}
      {photos.length - shown.length + pending.length > 0 && <Spinner color={colors.text300} style={styles.spinner} />}
      <View style={styles.photos}>
        {shown.map((photo, index) => (
          <Photo key={photo.id ?? photo.uri} photo={photo} number={index + 1} onRemove={() => remove(photo)} />
        ))}
      </View>
      {free > 0 && (
        <CAction onPress={() => choosePicture('photo', free)} style={styles.add}>
          <TextWrapper color="action" style={styles.addText}>
            {t('add_photo')}
          </TextWrapper>
        </CAction>
      )}
    </View>
  );
}

type PhotoProps = { photo: AdPhoto; number: number; onRemove: () => void };

function Photo({ photo, number, onRemove }: PhotoProps) {
  const { t } = useTranslation();
  const { width: frameWidth } = useFrameSize();
  // A frame 375 wide gives 375 / 3 - 25 = 100, and so a height of 75. From a width of 495 on, the
  // limit of 140 holds.
  const width = Math.min(frameWidth / 3 - 25, 140);
  const style = { width, height: width * 0.75, borderRadius: 4 };

  // The cross comes last so that it lies over the corner of the picture. It is only 18 wide, but
  // `hitSlop` adds 12 on each side, which makes 42 to tap.
  return (
    <View style={styles.photo}>
      {photo.isLost ? (
        <LostPicture uri={photo.uri} name={`${t('photo')} ${number}`} style={style} />
      ) : (
        <CachedImage source={{ uri: photo.uri }} style={style} />
      )}
      <CAction accessibilityLabel={`${t('delete')} ${number}`} hitSlop={12} onPress={onRemove} style={styles.remove}>
        <Cross width={8} height={8} fill="#fff" />
      </CAction>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingVertical: 20 },
  note: { fontSize: 15, lineHeight: 21, textAlign: 'center' },
  spinner: { marginVertical: 10 },
  // Three photos in a row are a little wider than the box.
  photos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginVertical: 8, marginHorizontal: -8 },
  photo: { marginVertical: 4, marginHorizontal: 5 },
  remove: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#c00',
  },
  add: { paddingVertical: 10, paddingHorizontal: 20 },
  addText: { fontSize: 14, fontWeight: '500' },
});
