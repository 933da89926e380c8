/** Small secrets of the member. Keys may only contain letters, digits, ".", "-" and "_". */
export type SecureStore = {
  /** False where the system has no protected storage. */
  isSecure: boolean;
  read(key: string): Promise<string | null>;
  /** null removes the entry. */
  write(key: string, value: string | null): Promise<void>;
  /** Reports what another browser tab writes to the entry. */
  watch(key: string, onWrite: (value: string | null) => void): void;
};
