import { describeError } from '@/utils/describeError';

/** Parses a stored row. Returns `undefined` for a corrupt one, whose content must not get into the log. */
export function readStored<Value = unknown>(
  key: string,
  text: string,
  parse: (text: string) => Value = JSON.parse,
): Value | undefined {
  try {
    return parse(text);
  } catch (error) {
    console.warn(`Stored record ${key} is unreadable`, describeError(error).name);
    return undefined;
  }
}
