import type { ErrorResponseBody } from '@/api/records/error';
import type { AuthToken } from '@/api/records/session';

export type TokenAnswer = Partial<AuthToken & ErrorResponseBody> | undefined;

/** A refusal can come as a successful answer, and a broken one as any text. */
export const isToken = (answer: TokenAnswer): answer is AuthToken =>
  Boolean(answer?.access_token && !answer.error_description);
