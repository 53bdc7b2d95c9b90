import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ResumeData } from '@/api/endpoints/ResumeData';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { ResumeBlock } from './ResumeBlock';

type UserResumeComponentProps = { data: ResumeData; inline?: boolean };

/** What a job seeker tells of themselves. */
export function UserResumeComponent({ data, inline }: UserResumeComponentProps) {
  const { t } = useTranslation();
  const { info, photo, name, location, info1 = [], info2 = [], about, jobs, education, languages } = data;

  return (
    <View>
      {!!info && (
        <TextWrapper color="veryLight" style={styles.notice}>
          {info}
        </TextWrapper>
      )}
      <ResumeBlock title={t('personal_info')} inline={inline}>
        <View style={styles.person}>
          {!!photo && <CachedImage source={{ uri: photo }} style={styles.photo} />}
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
      </ResumeBlock>
      <Entries title={t('work_experience')} inline={inline} entries={jobs}>
        {({ job_title, company_name, date, description }) => (
          <Entry title={job_title} subtitle={company_name} date={date} description={description} />
        )}
      </Entries>
      <Entries title={t('education')} inline={inline} entries={education}>
        {({ degree, school_name, date, description }) => (
          <Entry title={degree} subtitle={school_name} date={date} description={description} />
        )}
      </Entries>
      <Entries title={t('languages')} inline={inline} entries={languages}>
        {({ title, level }) => <Entry title={title} subtitle={level} />}
      </Entries>
    </View>
  );
}

type EntriesProps<Value> = {
  title: string;
  inline?: boolean;
  entries?: Value[];
  children: (entry: Value) => ReactNode;
};

function Entries<Value>({ title, inline, entries, children }: EntriesProps<Value>) {
  if (!entries) return null;

  return (
    <ResumeBlock title={title} inline={inline}>
      {entries.map((entry, index) => (
        <View key={index} style={styles.entry}>
          {children(entry)}
        </View>
      ))}
    </ResumeBlock>
  );
}

type EntryProps = { title?: string; subtitle?: string; date?: string; description?: string };

const Entry = ({ title, subtitle, date, description }: EntryProps) => (
  <>
    <TextWrapper color="text" style={styles.entryTitle}>
      {title}
    </TextWrapper>
    {!!subtitle && (
      <TextWrapper color="text" style={styles.entryLine}>
        {subtitle}
      </TextWrapper>
    )}
    {!!date && (
      <TextWrapper color="light" style={styles.entryLine}>
        {date}
      </TextWrapper>
    )}
    {!!description && (
      <TextWrapper color="text" style={styles.entryLine}>
        {description}
      </TextWrapper>
    )}
  </>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: { fontSize: 15, textAlign: 'center', marginTop: 16, marginHorizontal: 16 },
  person: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  photo: { width: 40, height: 40, borderRadius: 8 },
  name: { fontSize: 20, fontWeight: '800' },
  location: { fontSize: 16 },
  detail: { fontSize: 13 },
  about: { fontSize: 16, marginBottom: 12 },
  entry: { paddingVertical: 8 },
  entryTitle: { fontSize: 17, fontWeight: '600' },
  entryLine: { fontSize: 15 },
});
