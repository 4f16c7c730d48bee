import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { handleError } from '@/base/handleError';

type Props = PropsWithChildren<{
  /** Shown in place of the content that failed; `retry` draws that again. */
  fallback?: (retry: () => void) => ReactNode;
  onFailure?: () => void;
}>;

/** Keeps a failure to what it holds, and reports it. */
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
