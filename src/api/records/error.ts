/** The name of a refused field and the text for the member. */
export type Rejection = { param: string; msg: string };

/** The body of a refusal. */
export type ErrorResponseBody = {
  /** "invalid_grant", "bad_request", "not_found" and others. */
  error: string;
  error_description?: string;
  /** By field. */
  error_data?: Record<string, Rejection>;
};
