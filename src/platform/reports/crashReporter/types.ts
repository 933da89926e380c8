export type ReportDetails = {
  severity?: 'error' | 'warning' | 'info';
  context?: string;
  metadata?: Record<string, Record<string, unknown>>;
};

export type CrashReporter = {
  start: () => void;
  setUser: (id: string, email?: string, name?: string) => void;
  /** For handled failures. Put the result of `describeError` into the message, never the failure itself. */
  report: (name: string, message: string, details?: ReportDetails) => void;
  /** For errors that crash a part of the app; keeps their stack. */
  reportCrash: (error: Error, details?: ReportDetails) => void;
};
