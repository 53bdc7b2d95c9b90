import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useImagePicker } from '@/forms/pictures/useImagePicker';
import Cross from '@/img/cross.svg';
import { Spinner } from '@/ui/Spinner';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useAdForm, useFormState } from '../AdFormContext';
import { type AdPhoto, isUploaded } from '../readDescription';
import type { RowProps } from '../RowProps';
import { addPhoto, photoLimits } from './uploadPhoto';
import { newPick } from './uploadPicture';

/** The photos of the ad. Each is uploaded as soon as it is picked. */
export function PhotosRow({ attribute: { max, placeholder } }: RowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const form = useAdForm();
  const photos = useFormState((state) => state.photos);
  const uploaded = photos.filter(isUploaded);

  const add = (pick: string, uri: string) => {
    // Photos may arrive late: by then, people may have picked others, so that the row is full.
    if (form.get().photos.length < Number(max)) addPhoto(form, pick, uri);
  };

  const remove = (photo: AdPhoto) =>
    form.change(({ removedPhotoIds, ...state }) => ({
      photos: state.photos.filter((other) => other !== photo),
      removedPhotoIds: photo.id === undefined ? removedPhotoIds : [...removedPhotoIds, photo.id],
    }));

  const { choosePicture, pending } = useImagePicker(add, { ...photoLimits, tasks: form.photoTasks });
  const free = Number(max) - photos.length - pending.length;

  return (
    <View style={styles.block}>
      {!!placeholder && (
        <TextWrapper color="veryLight" style={styles.note}>
          {placeholder}
        </TextWrapper>
      )}
      {photos.length - uploaded.length + pending.length > 0 && (
        <Spinner color={colors.text300} style={styles.spinner} />
      )}
      <View style={styles.photos}>
        {uploaded.map((photo, index) => (
          <Photo key={photo.id ?? photo.name} photo={photo} place={index + 1} onRemove={() => remove(photo)} />
        ))}
      </View>
      {free > 0 && (
        <CAction onPress={() => choosePicture(newPick(), free)} style={styles.add}>
          <TextWrapper color="action" style={styles.addText}>
            {t('add_photo')}
          </TextWrapper>
        </CAction>
      )}
    </View>
  );
}

function Photo({ photo, place, onRemove }: { photo: AdPhoto; place: number; onRemove: () => void }) {
  const { t } = useTranslation();
  const { width: frameWidth } = useFrameSize();
  const width = Math.min(frameWidth / 3 - 25, 140);

  return (
    <View style={styles.photo}>
      <CachedImage source={{ uri: photo.uri }} style={{ width, height: width * 0.75, borderRadius: 4 }} />
      <CAction accessibilityLabel={`${t('delete')} ${place}`} hitSlop={12} onPress={onRemove} style={styles.remove}>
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
