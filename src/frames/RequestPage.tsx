import { RequestContent, type RequestContentProps } from './RequestContent';
import { TitledPage, type TitledPageProps } from './TitledPage';

type RequestPageProps<Data> = RequestContentProps<Data> & Omit<TitledPageProps, 'children'>;

/** A screen that shows one request. Its other states get a bar with a way back; the content brings its own. */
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
