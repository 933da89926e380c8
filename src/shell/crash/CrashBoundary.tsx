import { Component, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '@/platform/reports/crashReporter';
import { splashScreen } from '@/platform/splashScreen';
import { describeError } from '@/utils/describeError';

import { ErrorView } from './ErrorView';

/** Wraps all providers: uncaught errors show a screen with a button to restart. */
export class CrashBoundary extends Component<{ children: ReactNode }, { hasCrashed: boolean }> {
  state = { hasCrashed: false };

  static getDerivedStateFromError() {
    return { hasCrashed: true };
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    // It would cover the restart button if the app crashes before the first screen.
    splashScreen.hide();
    crashReporter.reportCrash(error, { severity: 'error', metadata: { react: { componentStack } } });
    crashReporter.report('ErrorBoundary Triggered', JSON.stringify(describeError(error)));
  }

  render() {
    return this.state.hasCrashed ? <ErrorView /> : this.props.children;
  }
}
