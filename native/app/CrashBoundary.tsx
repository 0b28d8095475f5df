/*
 * Catches errors that its children throw while drawing, reports them and shows a dead-end screen
 * instead. Errors in event handlers or promises do not reach it.
 */
import { captureException } from '@velto-native/error-reporting';
import { Translation } from '@velto-native/intl';
import { Component, type ReactNode } from 'react';
import { DeadEndScreen } from './StartFailureScreen';

/** Without it an error while drawing leaves a blank screen. */
export class CrashBoundary extends Component<{ children: ReactNode }, { hasCrashed: boolean }> {
  override state = { hasCrashed: false };

  /**
   * Nothing sets this back to false, so the children return only with a new mount.
   */
  static getDerivedStateFromError() {
    return { hasCrashed: true };
  }

  override componentDidCatch(error: Error) {
    captureException(error);
  }

  override render() {
    if (!this.state.hasCrashed) return this.props.children;
    return (
      <DeadEndScreen
        title={<Translation id="appShell.crash.title" />}
        subtitle={<Translation id="appShell.crash.description" />}
      />
    );
  }
}
