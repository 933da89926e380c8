import { required, record, text, type Infer } from '@/utils/parsing/schema';

/** Name of the rejected field, and the message for the member. */
export const fieldError = record({ param: required(text), msg: required(text) });

export type ErrorResponseBody = {
  /** "invalid_grant", "bad_request", "not_found" and others. */
  error: string;
  error_description?: string;
  /** By field. */
  error_data?: Record<string, Infer<typeof fieldError>>;
};
