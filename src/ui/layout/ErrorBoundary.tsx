import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { handleError } from '@/base/handleError';

type Props = PropsWithChildren<{
  /** Shown in place of the failed content; `retry` renders the content again. */
  fallback?: (retry: () => void, error: unknown) => ReactNode;
  onFailure?: () => void;
}>;

/** Reports a render error in its children and keeps it from taking down the rest of the app. */
export class ErrorBoundary extends Component<Props, { failure?: { error: unknown } }> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError = (error: unknown) => ({ failure: { error } });

  override componentDidCatch(error: unknown) {
    handleError(error);
    this.props.onFailure?.();
  }

  override render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    return this.props.fallback?.(() => this.setState({ failure: undefined }), failure.error);
  }
}
