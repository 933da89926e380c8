/** The body of a refusal. */
export type ErrorResponseBody = {
  /** "invalid_grant", "bad_request", "not_found" and others. */
  error: string;
  error_description?: string;
  /** By field: the name of the refused field and the text for the member. */
  error_data?: Record<string, { param: string; msg: string }>;
};
