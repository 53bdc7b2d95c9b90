import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';

type ResumeBlockProps = {
  title: string;
  /** Under a plain title, as part of an ad's text; otherwise in a section of its own. */
  inline?: boolean;
  children?: ReactNode;
};

export function ResumeBlock({ title, inline, children }: ResumeBlockProps) {
  if (!inline) return <SectionBlock title={title}>{children}</SectionBlock>;

  return (
    <View style={styles.block}>
      <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
        {title}
      </TextWrapper>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 24 },
  title: { fontSize: 18, fontWeight: '800', textAlign: 'left' },
});
