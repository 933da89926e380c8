import type { AuthToken, TokenError } from '@/api/records/session';

export type TokenResponse = Partial<AuthToken & TokenError> | undefined;

export const isToken = (response: TokenResponse): response is AuthToken =>
  Boolean(response?.access_token && !response.error_description);
