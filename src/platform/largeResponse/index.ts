import type { LargeResponse } from './types';

/** Small enough for a press to be answered in time, and large enough that the pauses between don't add up to seconds. */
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
