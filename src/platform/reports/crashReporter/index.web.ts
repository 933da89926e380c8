import { logSentRecord } from '../sentRecords';
import type { CrashReporter } from './types';

export const crashReporter: CrashReporter = {
  start: () => logSentRecord('crashReports', 'start'),
  setUser: (...user) => logSentRecord('crashReports', 'user', ...user),
  report: (name, message, details) => logSentRecord('crashReports', 'report', { name, message, ...details }),
  reportCrash: ({ name, message }, details) => logSentRecord('crashReports', 'crash', { name, message, ...details }),
};
