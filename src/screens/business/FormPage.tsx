import type { ComponentProps, ReactNode } from 'react';
import type { FormSchema } from '@/api/endpoints/FormSchema';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import type { RequestState } from '@/frames/requestStage';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type FormPageProps = Omit<ComponentProps<typeof NavBarKeyboardAwareScrollView>, 'children'> &
  Pick<ComponentProps<typeof RequestPage>, 'back'> & {
    request: RequestState<FormSchema>;
    children: (data: FormSchema) => ReactNode;
  };

/** A screen around one form that the server describes: first its request, then the form in a page that scrolls. */
export function FormPage({ request, back, children, ...page }: FormPageProps) {
  const { colors } = useAppTheme();

  return (
    <RequestPage request={request} back={back} backgroundColor={colors.bgSecondary}>
      {(data) => (
        <NavBarKeyboardAwareScrollView
          backgroundColor={colors.bgSecondary}
          keyboardShouldPersistTaps="handled"
          {...page}
        >
          {children(data)}
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}
