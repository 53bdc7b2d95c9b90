import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AuthForm } from '../AuthForm';

type ContactFormProps = {
  title?: string;
  description: string;
  buttonTitle: string;
  onSubmit: () => void;
  children: ReactNode;
};

/** The page on which people enter a new phone number, messenger contact or e-mail address for the account. */
export function ContactForm({ title, description, ...form }: ContactFormProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <AuthForm
      {...form}
      title={title ?? t('phone_number')}
      description={
        <KText type="p-md" style={{ color: colors.text100 }}>
          {description}
        </KText>
      }
      showBack={false}
      headerBackgroundColor={colors.bgSecondary}
      style={{ backgroundColor: colors.bgSecondary }}
    />
  );
}
