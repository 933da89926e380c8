import { byKey, needed, number, record, text, type Read } from '@/utils/answers/reading';

/** Response of POST `/auth/token`. */
export const authToken = record({
  access_token: needed(text),
  token_type: text,
  /** Seconds. */
  expires_in: number,
  refresh_token: text,
  /** Milliseconds since the epoch. */
  expires_at: needed(number),
});
export type AuthToken = Read<typeof authToken>;

/** May come with a success status. */
const tokenRefusal = record({ error_description: needed(text), error_data: byKey(record({})) });
export type TokenRefusal = Read<typeof tokenRefusal>;

export const tokenResponse = (answer: unknown): AuthToken | TokenRefusal | undefined =>
  tokenRefusal(answer) ?? authToken(answer);
