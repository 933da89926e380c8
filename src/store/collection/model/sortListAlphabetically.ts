import { compareTexts } from '@/utils/texts/textOrder';

/** Sorts the records in place by the text under `key` and returns them. */
export const sortListAlphabetically = <Key extends string, Entry extends { [Name in Key]?: string }>({
  list,
  key,
}: {
  list: Entry[];
  key: Key;
}): Entry[] => list.sort((a, b) => compareTexts(a[key] ?? '', b[key] ?? ''));
