import type { ReactElement, ReactNode } from 'react';
import { FailedRequestElement } from './FailedRequestElement';
import { Loading } from './Loading';
import { NoItemsInfoElement } from './NoItemsInfoElement';
import { getRequestStage, type RequestState } from './requestStage';

export type RequestContentProps<Data> = {
  request: RequestState<Data>;
  /** A spinner unless given. */
  loading?: ReactNode;
  /** False: after a failed reload, an error replaces the content. */
  keepsContent?: boolean;
  /** Returns what replaces the content, if anything: a text or an element. By default the reply's `message`. */
  noticeOf?: (data: Data) => ReactNode;
  children: (data: Data) => ReactNode;
};

type Frame = (state: ReactNode, isLoading: boolean) => ReactElement;

const bare: Frame = (state) => <>{state}</>;

const getMessage = (data: unknown) => {
  const { message } = data as { message?: unknown };
  return typeof message === 'string' && message;
};

/** Shows the states of a request, without a navigation bar: for tabs inside a page, and for sheets. */
export function RequestContent<Data>({
  request,
  loading,
  keepsContent,
  noticeOf = getMessage,
  children,
  frame = bare,
}: RequestContentProps<Data> & {
  /** Wraps each state except the content. */
  frame?: Frame;
}) {
  const stage = getRequestStage(request, keepsContent);
  if (stage === 'loading') return frame(loading ?? <Loading />, true);
  if (stage === 'failed') return frame(<FailedRequestElement tryAgain={() => request.refetch()} />, false);

  const notice = noticeOf(stage.data);
  if (!notice) return children(stage.data);
  return frame(typeof notice === 'string' ? <NoItemsInfoElement title={notice} /> : notice, false);
}
