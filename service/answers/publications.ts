import {
  ProAbbreviationUpdates,
  ProPublications,
  type ProPublication,
  type ProScoreKey,
} from '@/constants/reviewSources';

const currentKeys: Record<string, string | undefined> = ProAbbreviationUpdates;
const nameByKey = new Map<string, string>(Object.entries(ProPublications).map(([name, key]) => [key, name]));
const oldKeys = new Map<string, string>(Object.entries(ProAbbreviationUpdates).map(([old, key]) => [key, old]));

/** The key that the publication has today. */
export const currentKey = (key: string) => currentKeys[key] ?? key;

export const publicationOfKey = (key: string) => nameByKey.get(currentKey(key)) as ProPublication;

/** The key under which bottle rows and score summaries name the publication. */
export const scoreKeyOf = (publication: string) => {
  const key = ProPublications[publication as ProPublication];
  return (oldKeys.get(key) ?? key) as ProScoreKey;
};
