import { byKey, required, number, record, text, type Infer } from '@/utils/parsing/schema';

/** Response of POST `/auth/token`. */
export const authToken = record({
  access_token: required(text),
  token_type: text,
  /** Seconds. */
  expires_in: number,
  refresh_token: text,
  /** Milliseconds since the epoch. */
  expires_at: required(number),
});
export type AuthToken = Infer<typeof authToken>;

/** May come with a success status. */
const tokenError = record({ error_description: required(text), error_data: byKey(record({})) });
export type TokenError = Infer<typeof tokenError>;

export const tokenResponse = (response: unknown): AuthToken | TokenError | undefined =>
  tokenError(response) ?? authToken(response);
