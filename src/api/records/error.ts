import { needed, record, text, type Read } from '@/utils/answers/reading';

/** The name of a refused field and the text for the member. */
export const rejection = record({ param: needed(text), msg: needed(text) });

/** The body of a refusal. */
export type ErrorResponseBody = {
  /** "invalid_grant", "bad_request", "not_found" and others. */
  error: string;
  error_description?: string;
  /** By field. */
  error_data?: Record<string, Read<typeof rejection>>;
};
