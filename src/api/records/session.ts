/** Answer of POST `/auth/token`. */
export type AuthToken = {
  access_token: string;
  token_type: string;
  /** Seconds. */
  expires_in: number;
  refresh_token: string;
  /** Milliseconds since the epoch. */
  expires_at: number;
};
