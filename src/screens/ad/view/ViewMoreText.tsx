/*
 * Shows a text whole if it is short, otherwise its beginning with a button that switches between
 * the two. cutText decides which case applies, and its undefined stands for a text that needs no
 * button.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet } from 'react-native';
import { layoutAnimate } from '@/common/layoutAnimate';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper, type TextWrapperProps } from '@/ui/text/TextWrapper';
import { cutText } from './cutText';

/**
 * Only a plain string is accepted as children, because the text has to be measured and cut.
 */
type ViewMoreTextProps = Omit<TextWrapperProps, 'children'> & { children: string; maxChars?: number };

/** A long text that opens on demand. */
export function ViewMoreText({ children, maxChars = 300, color = 'text', ...props }: ViewMoreTextProps) {
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(false);
  // With the default of 300, a text of 310 characters is shown whole, and one of 311 as its first
  // 300 and three dots.
  const beginning = cutText(children, maxChars);

  // Runs after the first render too, not only after a press.
  useEffect(() => layoutAnimate(), [isExpanded]);

  const toggle = () => {
    Keyboard.dismiss();
    setIsExpanded(!isExpanded);
  };

  return (
    <>
      <TextWrapper {...props} color={color}>
        {beginning === undefined || isExpanded ? children : beginning}
      </TextWrapper>
      {beginning !== undefined && (
        <CAction aria-expanded={isExpanded} hitSlop={10} onPress={toggle} style={styles.toggle}>
          <TextWrapper color="action" style={styles.label}>
            {t(isExpanded ? 'show_less' : 'show_more')}
          </TextWrapper>
        </CAction>
      )}
    </>
  );
}

const styles = StyleSheet.create({ toggle: { alignSelf: 'flex-start', marginTop: 6 }, label: { fontSize: 16 } });
