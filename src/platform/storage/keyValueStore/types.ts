/** The app's own rows on the device. */
export type KeyValueStore = {
  /** All rows whose key begins with `prefix`. */
  read(prefix: string): Promise<[key: string, value: string][]>;
  /** Applies all changes or none; null removes a row. */
  write(changes: [key: string, value: string | null][]): Promise<void>;
};
