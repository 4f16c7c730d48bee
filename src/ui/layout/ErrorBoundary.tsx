import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { handleError } from '@/base/handleError';

type Props = PropsWithChildren<{
  /** Shown in place of the failed content; `retry` renders the content again. */
  fallback?: (retry: () => void) => ReactNode;
  onFailure?: () => void;
}>;

/** Reports a render error in its children and keeps it from taking down the rest of the app. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    handleError(error);
    this.props.onFailure?.();
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.fallback?.(() => this.setState({ hasFailed: false }));
  }
}
