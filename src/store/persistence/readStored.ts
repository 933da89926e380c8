import { describeFailure } from '@/utils/describeFailure';

/** Parses a stored row. Returns `undefined` for a corrupt one, whose content must not get into the log. */
export function readStored<Value = unknown>(
  key: string,
  text: string,
  parse: (text: string) => Value = JSON.parse,
): Value | undefined {
  try {
    return parse(text);
  } catch (failure) {
    console.warn(`Stored record ${key} is unreadable`, describeFailure(failure).name);
    return undefined;
  }
}
