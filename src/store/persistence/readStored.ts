import { describeFailure } from '@/utils/describeFailure';

/** What a row of the device holds. A damaged one costs itself only; nothing of it gets into the log. */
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
