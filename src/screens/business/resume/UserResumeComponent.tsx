/*
 * Puts a resume together from the server's notice, the personal data and three lists of entries.
 * Each list has its own field names, which its `describe` maps to the title, subtitle, date and
 * description of `ResumeEntry`.
 */
import { StyleSheet, View } from 'react-native';
import type { ResumeData } from '@/api/endpoints/ResumeData';
import { ResumeItemType } from '@/common/enums';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { ResumeEntries } from './ResumeEntries';
import { ResumeHeader } from './ResumeHeader';

type UserResumeComponentProps = {
  data: ResumeData;
  /** Under plain titles, as part of an ad's text; otherwise in sections. */
  inline?: boolean;
  editable?: boolean;
  /** Called after each try to change something, to reload a resume that isn't in the cache. */
  updateFct?: () => void;
};

/** A job seeker's resume. */
export function UserResumeComponent({ data, inline, editable, updateFct }: UserResumeComponentProps) {
  const { info, jobs, education, languages } = data;
  // All parts share these props. The wrapper lets them call `onChange` without checking whether an
  // `updateFct` was passed.
  const part = { inline, editable, onChange: () => updateFct?.() };

  // `ResumeEntry` drops a description only if it is `undefined`. A job's empty description becomes
  // `undefined` and takes no line, while a missing one in education becomes an empty string and
  // keeps its element.
  return (
    <View>
      {!!info && (
        <TextWrapper color="veryLight" style={styles.notice}>
          {info}
        </TextWrapper>
      )}
      <ResumeHeader data={data} {...part} />
      <ResumeEntries
        type={ResumeItemType.Job}
        entries={jobs}
        describe={({ job_title: title, company_name: subtitle, date, description }) => ({
          title,
          subtitle,
          date,
          description: description || undefined,
        })}
        {...part}
      />
      <ResumeEntries
        type={ResumeItemType.Education}
        entries={education}
        describe={({ degree: title, school_name: subtitle, date, description = '' }) => ({
          title,
          subtitle,
          date,
          description,
        })}
        {...part}
      />
      <ResumeEntries
        type={ResumeItemType.Language}
        entries={languages}
        describe={({ title, level: subtitle }) => ({ title, subtitle })}
        {...part}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { fontSize: 15, textAlign: 'center', marginTop: 16, marginHorizontal: 16 },
});
