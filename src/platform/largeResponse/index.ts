import type { LargeResponse } from './types';

/** In characters. Small enough to respond to a press in time, large enough that the pauses don't add up to seconds. */
const CHUNK_SIZE = 500_000;

export const largeResponse: LargeResponse = {
  responseType: 'text',
  async read(body, onChunk) {
    const text = String(body);
    for (let start = 0; start < text.length; start += CHUNK_SIZE) {
      if (start) await new Promise((resolve) => setTimeout(resolve));
      onChunk(text.slice(start, start + CHUNK_SIZE));
    }
  },
};
