import type { LargeResponse } from './types';

/** In characters. Small enough to respond to a press in time, large enough that the pauses don't add up to seconds. */
const PIECE = 500_000;

export const largeResponse: LargeResponse = {
  responseType: 'text',
  async read(body, take) {
    const text = String(body);
    for (let start = 0; start < text.length; start += PIECE) {
      if (start) await new Promise((resolve) => setTimeout(resolve));
      take(text.slice(start, start + PIECE));
    }
  },
};
