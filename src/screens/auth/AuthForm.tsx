/*
 * Lays out a form page: a heading with title and description, then the caller's fields, all in a
 * scroll view, and a submit button outside it, so the button stays in place while the fields
 * scroll. The form holds no state; checking and sending are up to `onSubmit`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView, type NavBarModalBaseViewProps } from '@/frames/NavBarModalBaseView';
import { KButton } from '@/ui/buttons/KButton';
import { KText, type KTextType } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Takes the props of the surrounding frame too, except `children`, which the form fills itself.
 * They are spread after `isTitleRepeated`, so a caller can turn that off. `title` goes to the
 * heading only and isn't passed on to the frame.
 */
type AuthFormProps = Omit<NavBarModalBaseViewProps, 'children'> & {
  title: string;
  titleType?: KTextType;
  /** A text right below the title. */
  description?: ReactNode;
  buttonTitle: string;
  isDisabled?: boolean;
  onSubmit: () => void;
  children: ReactNode;
};

/** The page of a form, with its button above the keyboard. */
export function AuthForm({
  title,
  titleType = 'h-2xl',
  description,
  buttonTitle,
  isDisabled,
  onSubmit,
  children,
  ...frame
}: AuthFormProps) {
  const { colors } = useAppTheme();

  return (
    <NavBarModalBaseView isTitleRepeated {...frame}>
      <KKeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.form}
        >
          <View style={styles.heading}>
            <KText type={titleType} accessibilityRole="header" style={{ color: colors.text100 }}>
              {title}
            </KText>
            {description}
          </View>
          {children}
        </ScrollView>
        <KButton type="primary" size="big" title={buttonTitle} isDisabled={isDisabled} onPress={onSubmit} />
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({ form: { gap: 20, paddingBottom: 20 }, heading: { gap: 8 } });
