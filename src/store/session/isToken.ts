import type { AuthToken, TokenRefusal } from '@/api/records/session';

export type TokenAnswer = Partial<AuthToken & TokenRefusal> | undefined;

export const isToken = (answer: TokenAnswer): answer is AuthToken =>
  Boolean(answer?.access_token && !answer.error_description);
