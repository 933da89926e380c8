import type { LongAnswer } from './types';

const PIECE = 100_000;

export const longAnswer: LongAnswer = {
  responseType: 'text',
  async read(body, take) {
    const text = String(body);
    for (let start = 0; start < text.length; start += PIECE) {
      if (start) await new Promise((resolve) => setTimeout(resolve));
      take(text.slice(start, start + PIECE));
    }
  },
};
