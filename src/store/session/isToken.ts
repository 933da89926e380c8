import type { AuthToken, TokenRefusal } from '@/api/records/session';

export type TokenResponse = Partial<AuthToken & TokenRefusal> | undefined;

export const isToken = (answer: TokenResponse): answer is AuthToken =>
  Boolean(answer?.access_token && !answer.error_description);
