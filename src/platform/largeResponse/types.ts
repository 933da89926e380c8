/** The body of an answer of many megabytes. Whole, it would stop a cheap phone for a second. */
export type LargeResponse = {
  /** In which form to ask for it. */
  responseType: 'text' | 'blob';
  /** Hands over its text piece by piece. In between the app gets to its other work. */
  read(body: unknown, take: (piece: string) => void): Promise<void>;
};
