/** Small secrets of the member. Keys hold letters, digits, ".", "-" and "_" only. */
export type SecureStore = {
  /** False where the system offers no protected place. */
  isSecure: boolean;
  read(key: string): Promise<string | null>;
  /** null removes the entry. */
  write(key: string, value: string | null): Promise<void>;
};
