/*
 * Lets people add or delete one document picture in the ad form. The form's `documents` hold what
 * the row shows, while its `values` hold the name that the upload returned. A pick marks the
 * document as uploading, queues the upload and then writes both; deleting clears the picture and
 * puts back the earlier value.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useImagePicker } from '@/forms/pictures/useImagePicker';
import { Spinner } from '@/ui/Spinner';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { ignoreSecondTap } from '@/ui/secondTap';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { Unrecorded } from '@/ui/text/Unrecorded';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useAdForm, useAdFormState } from '../AdFormContext';
import type { AdDocument } from '../createAdForm';
import type { RowProps } from '../RowProps';
import Paper from './document.svg';
import { LostPicture } from './LostPicture';
import { uploadPicture } from './uploadPicture';

/** A photo of a document that the server asks for. */
export function DocumentRow({ attribute: { name, label, infotext1, infotext2, infotext3 } }: RowProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const form = useAdForm();
  // A document without an entry counts as one with no picture, even if the form has a value for
  // it.
  const { uri, isUploading, isLost, replaced } = useAdFormState(({ documents }) => documents[name]) ?? {};
  const keep = (document: AdDocument) =>
    form.change(({ documents }) => ({ documents: { ...documents, [name]: document } }));

  const add = (_: string, address: string, pick: number) => {
    // This very object marks the upload as current: `isDeleted` compares by identity, so any other
    // object put in its place, even an equal one, ends this upload.
    let held: AdDocument = { isUploading: true };
    const isDeleted = () => form.get().documents[name] !== held;
    // Must come before the task is queued, else the task would take itself for deleted and stop.
    keep(held);

    form.photoTasks.upload(async () => {
      if (isDeleted()) return undefined;
      const { name: uploaded, outcome } = await uploadPicture('uploadItemDocument', address, pick);
      // Asked again, as the entry may have been replaced during the upload; a late answer must not
      // overwrite it.
      if (isDeleted()) return undefined;
      const isKept = !!uploaded || outcome === 'lost';
      // The earlier value is read here, before `setValues` below overwrites it, so that deleting
      // can bring it back. An upload that neither returned a name nor was lost leaves an empty
      // entry, and "Upload" shows again.
      held = isKept ? { uri: address, isLost: !uploaded, replaced: form.get().values[name] } : {};
      keep(held);
      if (uploaded) form.setValues({ [name]: uploaded });
      return outcome;
    });
  };
  const { choosePicture, pending } = useImagePicker(add, { width: 640, height: 640, tasks: form.photoTasks });
  const isOnItsWay = isUploading || pending.length > 0;

  const remove = () => {
    // "Upload" takes the place of "Delete".
    ignoreSecondTap();
    keep({});
    // Without an earlier value the field becomes null.
    form.setValues({ [name]: replaced ?? null });
  };

  // The button depends on `uri` alone, so a lost picture can be deleted, too. While a picture is
  // on its way there is no button.
  return (
    <Unrecorded style={styles.block}>
      <TextWrapper color="light" style={styles.label}>
        {label}
      </TextWrapper>
      {[infotext1, infotext2, infotext3].filter(Boolean).map((text) => (
        <TextWrapper key={text} color="veryLight" style={styles.info}>
          {text}
        </TextWrapper>
      ))}
      <View style={styles.line}>
        <View style={styles.picture}>
          {isOnItsWay ? (
            <Spinner color={colors.text300} />
          ) : isLost ? (
            <LostPicture uri={uri} name={label ?? t('photo')} style={styles.picture} />
          ) : uri ? (
            <CachedImage source={{ uri }} style={styles.picture} />
          ) : (
            <Paper width={64} height={64} color={colors.text100} />
          )}
        </View>
        {!isOnItsWay && (
          <CAction onPress={uri ? remove : () => choosePicture(name)} style={styles.button}>
            <TextWrapper color="action" style={styles.label}>
              {t(uri ? 'delete' : 'upload')}
            </TextWrapper>
          </CAction>
        )}
      </View>
    </Unrecorded>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 16 },
  label: { fontSize: 16 },
  info: { fontSize: 14, marginTop: 4 },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  picture: { width: 64, height: 64, borderRadius: 6, justifyContent: 'center' },
  button: { padding: 16 },
});
