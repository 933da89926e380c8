import { ProAbbreviationUpdates, ProPublications } from '@/constants/reviewSources';

const currentKeys: Partial<Record<string, string>> = ProAbbreviationUpdates;
const namesByKey = new Map<string, string>(Object.entries(ProPublications).map(([name, key]) => [key, name]));

/** The key under which members know a publication; records of the service may still carry an older one. */
export const getDisplayKey = (key: string): string => currentKeys[key] ?? key;

export const getPublicationName = (key: string): string => namesByKey.get(getDisplayKey(key)) ?? key;
