import Bugsnag from '@bugsnag/expo';

import { describeError } from '@/utils/describeError';

import { configuration } from '../../configuration';
import { IS_DEV_API } from '../../isDevApi';
import type { CrashReporter, ReportDetails } from './types';

function notify(error: Error, { severity, context, metadata = {} }: ReportDetails = {}) {
  // In builds without a key, and before the start.
  if (!Bugsnag.isStarted()) return;
  Bugsnag.notify(error, (event) => {
    if (severity) event.severity = severity;
    if (context) event.context = context;
    for (const [section, values] of Object.entries(metadata)) event.addMetadata(section, values);
  });
}

export const crashReporter: CrashReporter = {
  start() {
    const { apiKey } = configuration.bugsnag;
    if (!apiKey) return;
    try {
      Bugsnag.start({
        apiKey,
        releaseStage: IS_DEV_API ? 'development' : 'production',
        enabledReleaseStages: configuration.isUiTest ? [] : ['local-dev', 'development', 'production'],
        ...(IS_DEV_API && { enabledBreadcrumbTypes: ['error', 'request', 'state'] }),
        // Queries contain search texts and tokens.
        onBreadcrumb({ metadata }) {
          if (typeof metadata.url === 'string') metadata.url = metadata.url.split('?')[0];
        },
      });
    } catch (error) {
      // Bugsnag reads an id from the system's key store, which fails on some devices. The app works without reports.
      console.warn('Crash reports stay off', describeError(error));
    }
  },
  setUser(id, email, name) {
    if (Bugsnag.isStarted()) Bugsnag.setUser(id, email, name);
  },
  report: (name, message, details) => notify(Object.assign(new Error(message), { name }), details),
  reportCrash: notify,
};
