/** The body of a response of many megabytes. Handled in one go, it would block a low-end phone for a second. */
export type LargeResponse = {
  responseType: 'text' | 'blob';
  /** Passes on the text chunk by chunk, and yields to the app's other work in between. */
  read(body: unknown, onChunk: (chunk: string) => void): Promise<void>;
};
