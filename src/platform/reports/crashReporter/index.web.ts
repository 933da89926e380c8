import { keepSentRecord } from '../sentRecords';
import type { CrashReporter } from './types';

export const crashReporter: CrashReporter = {
  start: () => keepSentRecord('crashReports', 'start'),
  setUser: (...user) => keepSentRecord('crashReports', 'user', ...user),
  report: (name, message, details) => keepSentRecord('crashReports', 'report', { name, message, ...details }),
  reportCrash: ({ name, message }, details) => keepSentRecord('crashReports', 'crash', { name, message, ...details }),
};
