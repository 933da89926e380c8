import type { LargeResponse } from './types';

/** A busy browser draws a frame between any two pieces: smaller ones would take several times as long altogether. */
const PIECE = 500_000;

/** Browsers keep a blob outside the page: only the pieces are decoded in it. */
export const largeResponse: LargeResponse = {
  responseType: 'blob',
  async read(body, take) {
    const blob = body as Blob;
    const decoder = new TextDecoder();
    for (let start = 0; start < blob.size; start += PIECE) {
      const bytes = await blob.slice(start, start + PIECE).arrayBuffer();
      // A letter may lie on both sides of the cut.
      take(decoder.decode(bytes, { stream: true }));
    }
  },
};
