import type { LargeResponse } from './types';

/** In bytes. Busy browsers paint after each chunk: with smaller ones, the response would take several times as long. */
const CHUNK_SIZE = 500_000;

/** Browsers keep a blob outside the page's memory. The page decodes one chunk at a time. */
export const largeResponse: LargeResponse = {
  responseType: 'blob',
  async read(body, onChunk) {
    const blob = body as Blob;
    const decoder = new TextDecoder();
    for (let start = 0; start < blob.size; start += CHUNK_SIZE) {
      const bytes = await blob.slice(start, start + CHUNK_SIZE).arrayBuffer();
      // A character may span two chunks.
      onChunk(decoder.decode(bytes, { stream: true }));
    }
  },
};
