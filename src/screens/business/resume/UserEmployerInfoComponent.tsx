import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { EmployerInfoData } from '@/api/endpoints/EmployerInfoData';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { ResumeBlock } from './ResumeBlock';

type UserEmployerInfoComponentProps = { data: EmployerInfoData; inline?: boolean };

/** Who offers a job. */
export function UserEmployerInfoComponent({ data, inline }: UserEmployerInfoComponentProps) {
  const { t } = useTranslation();
  const { photo, name, type, location, info = [], description } = data;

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
    </ResumeBlock>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  photo: { width: 72, height: 72, borderRadius: 8 },
  name: { fontSize: 18, fontWeight: '800' },
  type: { fontSize: 14 },
  location: { fontSize: 15 },
  detail: { fontSize: 13 },
  description: { fontSize: 16, marginBottom: 12 },
});
