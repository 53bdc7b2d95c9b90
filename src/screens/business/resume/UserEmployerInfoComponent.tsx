/*
 * Shows the employer's photo, name, kind, place and description, either inside an ad or in a
 * section of its own. With `editable` it also links to the edit screen, and if there is no name
 * yet, that link and the photo's place are all it shows. Nothing is saved here: the edit screen
 * does that and reports back through `updateFct`.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { EmployerInfoData } from '@/api/endpoints/EmployerInfoData';
import { useOpenRoute } from '@/routing/openRoute';
import { CachedImage } from '@/ui/images/CachedImage';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ActionLink } from './ActionLink';
import { ResumeBlock } from './ResumeBlock';

type UserEmployerInfoComponentProps = {
  data: EmployerInfoData;
  /** Under a plain title, as part of an ad's text; otherwise in a section. */
  inline?: boolean;
  editable?: boolean;
  /** Called after each try to save, to reload the information. */
  updateFct?: () => void;
};

/** The employer in a job offer. */
export function UserEmployerInfoComponent({ data, inline, editable, updateFct }: UserEmployerInfoComponentProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // Only `info` needs a default, since it is mapped; the other fields are tested before use or may
  // be empty.
  const { photo, name, type, location, info = [], description } = data;
  // Adding and editing differ only in the screen's title. The wrapper gives the screen a function
  // to call even when no `updateFct` was passed.
  const edit = (navigationTitle: string) =>
    openRoute('UserEmployerInfoEditScreen', { navigationTitle, updateFct: () => updateFct?.() });

  // The name decides whether there is anything to edit. A photo without a name still shows here;
  // without a photo, the background colour marks its place. Someone who can't edit gets the normal
  // layout below, with an empty name.
  if (!name && editable) {
    return (
      <SectionBlock title={t('employer_info')}>
        <View style={[styles.row, styles.empty]}>
          <CachedImage
            source={photo ? { uri: photo } : undefined}
            style={[styles.photo, { backgroundColor: colors.controlDefault }]}
          />
          <ActionLink
            title={t('add_employer_info')}
            onPress={() => edit(t('add_employer_info'))}
            style={styles.addition}
          />
        </View>
      </SectionBlock>
    );
  }

  // Optional texts are left out when empty, so they add no blank lines. The `info` lines have no
  // ids and are keyed by position.
  return (
    <ResumeBlock title={t('employer_info')} inline={inline}>
      <View style={styles.row}>
        {!!photo && <CachedImage source={{ uri: photo }} style={styles.photo} />}
        <View style={styles.fill}>
          <TextWrapper color="text" style={styles.name}>
            {name}
          </TextWrapper>
          {!!type && (
            <TextWrapper color="light" style={styles.type}>
              {type}
            </TextWrapper>
          )}
          {!!location && (
            <TextWrapper color="light" style={styles.location}>
              {location}
            </TextWrapper>
          )}
          {info.map((line, index) => (
            <TextWrapper key={index} color="light" style={styles.detail}>
              {line}
            </TextWrapper>
          ))}
        </View>
      </View>
      {!!description && (
        <TextWrapper color="text" style={styles.description}>
          {description}
        </TextWrapper>
      )}
      {editable && <ActionLink title={t('edit')} onPress={() => edit(t('edit'))} style={styles.edit} />}
    </ResumeBlock>
  );
}

/**
 * `fill` takes the width beside the 72-point photo. `addition` overrides the alignment built into
 * `ActionLink` to centre the link in the row.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  empty: { alignItems: 'center' },
  addition: { flexShrink: 1, alignSelf: 'center' },
  edit: { marginBottom: 16 },
  photo: { width: 72, height: 72, borderRadius: 8 },
  name: { fontSize: 18, fontWeight: '800' },
  type: { fontSize: 14 },
  location: { fontSize: 15 },
  detail: { fontSize: 13 },
  description: { fontSize: 16, marginBottom: 12 },
});
