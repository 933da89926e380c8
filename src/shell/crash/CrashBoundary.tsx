import { Component, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '@/platform/reports/crashReporter';
import { splashScreen } from '@/platform/splashScreen';
import { describeFailure } from '@/utils/describeFailure';

import { ErrorView } from './ErrorView';

/** Stands around all providers: an error that nobody catches ends in a screen with a way to start again. */
export class CrashBoundary extends Component<{ children: ReactNode }, { hasCrashed: boolean }> {
  state = { hasCrashed: false };

  static getDerivedStateFromError() {
    return { hasCrashed: true };
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    // It would cover the way out when the crash comes before the first screen.
    splashScreen.hide();
    crashReporter.reportCrash(error, { severity: 'error', metadata: { react: { componentStack } } });
    crashReporter.report('ErrorBoundary Triggered', JSON.stringify(describeFailure(error)));
  }

  render() {
    return this.state.hasCrashed ? <ErrorView /> : this.props.children;
  }
}
