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
export function FormPage({ request, back, backgroundColor, children, ...page }: FormPageProps) {
  const { colors } = useAppTheme();
  const background = backgroundColor ?? colors.bgSecondary;

  return (
    <RequestPage request={request} back={back} backgroundColor={background}>
      {(data) => (
        <NavBarKeyboardAwareScrollView backgroundColor={background} keyboardShouldPersistTaps="handled" {...page}>
          {children(data)}
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}
