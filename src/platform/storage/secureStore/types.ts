/** Small secrets of the member. Keys hold letters, digits, ".", "-" and "_" only. */
export type SecureStore = {
  /** False where the system offers no protected place. */
  isSecure: boolean;
  read(key: string): Promise<string | null>;
  /** null removes the entry. */
  write(key: string, value: string | null): Promise<void>;
  /** Hands on what the app writes to the entry in another tab of the browser. */
  watch(key: string, onWrite: (value: string | null) => void): void;
};
