import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView, type NavBarModalBaseViewProps } from '@/frames/NavBarModalBaseView';
import { KButton } from '@/ui/KButton';
import { KText } from '@/ui/KText';
import { useAppTheme } from '@/ui/useAppTheme';

type AuthFormProps = Pick<NavBarModalBaseViewProps, 'showNavbar' | 'showBack'> & {
  title: string;
  buttonTitle: string;
  isDisabled: boolean;
  onSubmit: () => void;
  /** The fields. */
  children: ReactNode;
};

/** The page of a sign-in form, with its button above the keyboard. */
export function AuthForm({ title, buttonTitle, isDisabled, onSubmit, children, ...frame }: AuthFormProps) {
  const { colors } = useAppTheme();

  return (
    <NavBarModalBaseView {...frame}>
      <KKeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.form}
        >
          <KText type="h-2xl" accessibilityRole="header" style={{ color: colors.text100 }}>
            {title}
          </KText>
          {children}
        </ScrollView>
        <KButton type="primary" size="big" title={buttonTitle} isDisabled={isDisabled} onPress={onSubmit} />
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({ form: { gap: 20, paddingBottom: 20 } });
