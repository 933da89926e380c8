import type { LargeResponse } from './types';

/** In bytes. Busy browsers paint after each piece: with smaller ones, the response would take several times as long. */
const PIECE = 500_000;

/** Browsers keep a blob outside the page's memory. The page decodes one piece at a time. */
export const largeResponse: LargeResponse = {
  responseType: 'blob',
  async read(body, take) {
    const blob = body as Blob;
    const decoder = new TextDecoder();
    for (let start = 0; start < blob.size; start += PIECE) {
      const bytes = await blob.slice(start, start + PIECE).arrayBuffer();
      // A character may span two pieces.
      take(decoder.decode(bytes, { stream: true }));
    }
  },
};
