/** The preferences file "NativeStorage", into which an earlier installation of the app wrote its session. */
export type NativeStorage = {
  get(key: string): Promise<string | null>;
  remove(key: string): Promise<void>;
};
