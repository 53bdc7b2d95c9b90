import { Component, type ErrorInfo, type ReactNode } from 'react';
import { api } from '@/api/api';
import { reportCrash } from '@/platform/crashReports';
import { useAppDispatch } from '@/store/hooks';
import type { AppDispatch } from '@/store/store';

/** What a sheet holds is drawn by its owner, and reaches it a moment after the reply. */
const HANDING_OVER = 100;

type ErrorBoundaryProps = {
  children: ReactNode;
  /** What stands there after an error; while it waits for new replies, without a way to try again. */
  fallback: (tryAgain?: () => void) => ReactNode;
};

/** An error while drawing costs what stands in here, not the app. */
export function ErrorBoundary(props: ErrorBoundaryProps) {
  return <Boundary {...props} dispatch={useAppDispatch()} />;
}

type Stage = 'drawn' | 'failed' | 'waiting';

class Boundary extends Component<ErrorBoundaryProps & { dispatch: AppDispatch }, { stage: Stage }> {
  state: { stage: Stage } = { stage: 'drawn' };

  static getDerivedStateFromError = () => ({ stage: 'failed' });

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reportCrash(error, componentStack);
  }

  /** With new replies, since most errors come from an odd one that the cache still holds. */
  tryAgain = async () => {
    const { dispatch } = this.props;
    this.setState({ stage: 'waiting' });
    dispatch(api.util.invalidateTags(['Reply']));
    await Promise.allSettled(dispatch(api.util.getRunningQueriesThunk()));
    await new Promise((done) => setTimeout(done, HANDING_OVER));
    this.setState({ stage: 'drawn' });
  };

  render() {
    const { stage } = this.state;
    if (stage === 'drawn') return this.props.children;
    return this.props.fallback(stage === 'failed' ? this.tryAgain : undefined);
  }
}
