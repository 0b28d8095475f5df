import { Component, type ReactNode } from 'react';
import { captureException } from './errorReporting';

type Props = { fallback?: ReactNode; children?: ReactNode };

/** Keeps an error while drawing to what lies below, and reports it. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    captureException(error);
  }

  override render() {
    return this.state.hasFailed ? (this.props.fallback ?? null) : this.props.children;
  }
}
