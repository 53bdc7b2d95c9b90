import { Component, type ErrorInfo, type ReactNode } from 'react';
import { api } from '@/api/api';
import { reportCrash } from '@/platform/crashReports';
import { useAppDispatch } from '@/store/hooks';
import type { AppDispatch } from '@/store/store';

/**
 * In ms: how long to wait after reloading before the children are drawn again. A sheet gets its new content a moment
 * after the reply; the old content would fail again.
 */
const HANDING_OVER = 100;

type ErrorBoundaryProps = {
  children: ReactNode;
  /** Shown in place of the children after an error; while it reloads, without `tryAgain`. */
  fallback: (tryAgain?: () => void) => ReactNode;
};

/** Catches errors in rendering, so that the rest of the app stays. */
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

  /** Reloads all replies first: most errors come from an unexpected one, which is still in the cache. */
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
