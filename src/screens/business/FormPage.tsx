/*
 * Wraps a form in the page that handles its request, and calls `children` with the loaded schema
 * to draw the fields inside a scroll view that makes room for the keyboard.
 */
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

/** A screen for one form that the server defines: shows a loading or error page, then the form. */
export function FormPage({ request, back, backgroundColor, children, ...page }: FormPageProps) {
  const { colors } = useAppTheme();
  // The request page and the scroll view share this colour, so the background stays the same when
  // the form appears. `page` is spread last and can therefore override
  // `keyboardShouldPersistTaps`, but not the background, which is taken out of it.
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
