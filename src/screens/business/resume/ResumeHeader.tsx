/*
 * Shows a resume's photo, name, place, details and self-description, or an invitation to fill them
 * in. Which of the two appears depends on the name alone. Both have a link to the same edit
 * screen, which gets `onChange` to report back.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ResumeData } from '@/api/endpoints/ResumeData';
import { useOpenRoute } from '@/routing/openRoute';
import { CachedImage } from '@/ui/images/CachedImage';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ActionLink } from './ActionLink';
import { ResumeBlock } from './ResumeBlock';
import UserIcon from './user_icon.svg';

type ResumeHeaderProps = { data: ResumeData; inline?: boolean; editable?: boolean; onChange: () => void };

/** The personal data at the top of a resume. */
export function ResumeHeader({ data, inline, editable, onChange }: ResumeHeaderProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // The defaults let the lists be mapped when the server leaves them out; they replace
  // `undefined`, not `null`.
  const { photo, name, location, info1 = [], info2 = [], about } = data;
  // Personal data is no entry in a list, so adding and editing both use 0 as the `id`.
  const edit = () => openRoute('UserResumePersonalInfoEditScreen', { id: 0, updateFct: onChange });

  // A missing name stands for missing personal data: with a location but no name, the owner sees
  // just the link to add data. Other viewers get the normal layout with an empty name. This branch
  // uses `SectionBlock` directly, so `inline` has no effect on it.
  if (!name && editable) {
    return (
      <SectionBlock title={t('personal_info')}>
        <View style={[styles.person, styles.empty]}>
          <View style={[styles.tile, { backgroundColor: colors.controlDefault }]}>
            <UserIcon width={40} height={40} color={colors.text300} />
          </View>
          <ActionLink title={t('add_personal_info')} onPress={edit} style={styles.addition} />
        </View>
      </SectionBlock>
    );
  }
  // The detail lines are plain strings without ids, so their position serves as the key; that
  // works because they hold no state of their own.
  return (
    <ResumeBlock title={t('personal_info')} inline={inline}>
      <View style={styles.person}>
        {!!photo && (
          <View style={styles.tile}>
            <CachedImage source={{ uri: photo }} style={styles.photo} />
          </View>
        )}
        <View style={styles.fill}>
          <TextWrapper color="text" style={styles.name}>
            {name}
          </TextWrapper>
          {!!location && (
            <TextWrapper color="light" style={styles.location}>
              {location}
            </TextWrapper>
          )}
          {info1.map((line, index) => (
            <TextWrapper key={index} color="light" style={styles.detail}>
              {line}
            </TextWrapper>
          ))}
          {info2.map((line, index) => (
            <TextWrapper key={index} color="veryLight" style={styles.detail}>
              {line}
            </TextWrapper>
          ))}
        </View>
      </View>
      {!!about && (
        <TextWrapper color="text" style={styles.about}>
          {about}
        </TextWrapper>
      )}
      {editable && <ActionLink title={t('edit')} onPress={edit} style={styles.edit} />}
    </ResumeBlock>
  );
}

/**
 * `fill` gives the texts the width left beside the photo, so that long ones wrap. `addition` has
 * to set `alignSelf` to replace the `flex-start` of `ActionLink`, or the link would sit at the top
 * of the row instead of beside the icon's middle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  person: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  empty: { alignItems: 'center' },
  tile: { alignSelf: 'flex-start', borderRadius: 12 },
  photo: { width: 40, height: 40, borderRadius: 8 },
  addition: { flexShrink: 1, alignSelf: 'center' },
  name: { fontSize: 20, fontWeight: '800' },
  location: { fontSize: 16 },
  detail: { fontSize: 13 },
  about: { fontSize: 16, marginBottom: 12 },
  edit: { marginBottom: 16 },
});
