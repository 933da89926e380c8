export type ReportDetails = {
  severity?: 'error' | 'warning' | 'info';
  context?: string;
  /** Sections of named values. */
  metadata?: Record<string, Record<string, unknown>>;
};

export type CrashReporter = {
  start: () => void;
  setUser: (id: string, email?: string, name?: string) => void;
  /** For failures that the app copes with. Put what `describeFailure` gives into the message, never the failure. */
  report: (name: string, message: string, details?: ReportDetails) => void;
  /** For errors that end a part of the app; keeps their own stack. */
  reportCrash: (error: Error, details?: ReportDetails) => void;
};
