import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  invalid: { defaultMessage: 'Invalid value', id: '577R2rre' },
  tooLow: { defaultMessage: 'Too low', id: 'g6prv6bZ' },
  tooHigh: { defaultMessage: 'Too high', id: 'CBrXvb/Y' },
});

export type EntryRules = { validation: RegExp; lowest?: number; highest?: number };

/** What is wrong with a number that the member has typed; nothing when it will do. */
export function getEntryMessage(entry: number, { validation, lowest, highest }: EntryRules) {
  if (Number.isNaN(entry)) return messages.invalid;
  if (lowest !== undefined && entry < lowest) return messages.tooLow;
  if (highest !== undefined && entry > highest) return messages.tooHigh;
  return validation.test(String(entry)) ? undefined : messages.invalid;
}
