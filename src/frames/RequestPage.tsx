import { RequestContent, type RequestContentProps } from './RequestContent';
import { TitledPage, type TitledPageProps } from './TitledPage';

type RequestPageProps<Data> = RequestContentProps<Data> & Omit<TitledPageProps, 'children'>;

/** A screen that stands on one request: bar and way back around its states, or the content with a bar of its own. */
export function RequestPage<Data>({
  request,
  loading,
  keepsContent,
  noticeOf,
  children,
  ...page
}: RequestPageProps<Data>) {
  return (
    <RequestContent
      {...{ request, loading, keepsContent, noticeOf }}
      frame={(state, isLoading) => (
        <TitledPage {...page} {...(!isLoading && { showNavbarHeader: false, backgroundColor: undefined })}>
          {state}
        </TitledPage>
      )}
    >
      {children}
    </RequestContent>
  );
}
