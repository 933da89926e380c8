export type KeyValueStore = {
  read(prefix: string): Promise<[key: string, value: string][]>;
  /** Atomic: applies all changes or none. null removes a row. */
  write(changes: [key: string, value: string | null][]): Promise<void>;
};
