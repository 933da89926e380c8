import { needed, record, text, type Read } from '@/utils/answers/reading';

/** Name of the rejected field, and the message for the member. */
export const rejection = record({ param: needed(text), msg: needed(text) });

export type ErrorResponseBody = {
  /** "invalid_grant", "bad_request", "not_found" and others. */
  error: string;
  error_description?: string;
  /** By field. */
  error_data?: Record<string, Read<typeof rejection>>;
};
