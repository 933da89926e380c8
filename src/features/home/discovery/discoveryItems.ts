import { getContent } from '@/api/discovery';
import { identityFields } from '@/store/wines/model/identityFields';
import { dropNulls, readFields, readId, readNumber, readText } from '@/utils/answers/readValue';

import type { DiscoveryItem, HomeBlock } from './homeBlocks';

/** What is reported of a block that the member has seen. Empty unless all of its items are of one kind. */
export type DiscoveryData = { iWines?: number[]; iUsers?: number[]; campaign?: string };

const readItem = (row: DiscoveryItem) =>
  readFields(dropNulls(row), {
    ...identityFields,
    CScore: readNumber,
    iUser: readId,
    Name: readText,
    ProfilePhotoUrl: readText,
    Notes: readNumber,
  });

function readItems(answer: unknown): DiscoveryItem[] {
  if (!Array.isArray(answer ?? [])) throw new Error('No list came');
  return (
    ((answer ?? []) as DiscoveryItem[])
      .filter((row) => typeof row === 'object' && row !== null)
      .map(readItem)
      // Without a name there is nothing to recognise, nor to read out.
      .filter(({ iWine, Wine, iUser, Name }) => (iWine && Wine) || (iUser && Name))
  );
}

/** Never rejects: a block whose request fails shows what it has to fall back on. */
export async function fetchItems({ endpoint, fallbackData = [] }: Pick<HomeBlock, 'endpoint' | 'fallbackData'>) {
  if (!endpoint) return fallbackData;
  return getContent(endpoint)
    .then(readItems)
    .catch(() => fallbackData);
}

/** The ids of that kind, when every item has one. */
const getIds = (items: DiscoveryItem[], name: 'iUser' | 'iWine') => {
  const ids = items.flatMap((item) => item[name] ?? []);
  return ids.length === items.length ? ids : undefined;
};

export function describeItems(items: DiscoveryItem[]): DiscoveryData {
  if (!items.length) return {};
  const campaign = items.find(({ Campaign }) => Campaign)?.Campaign ?? '';
  const iUsers = getIds(items, 'iUser');
  if (iUsers) return { iUsers, campaign };
  const iWines = getIds(items, 'iWine');
  return iWines ? { iWines, campaign } : {};
}
