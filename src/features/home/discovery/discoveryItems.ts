import { getContent } from '@/api/discovery';
import type { DiscoveryItem } from '@/api/records/discovery';

import type { HomeBlock } from './homeBlocks';

/** What is reported of a block that the member has seen. Empty unless all of its items are of one kind. */
export type DiscoveryData = { iWines?: number[]; iUsers?: number[]; campaign?: string };

/** Never rejects: a block whose request fails shows what it has to fall back on. */
export async function fetchItems({ endpoint, fallbackData = [] }: Pick<HomeBlock, 'endpoint' | 'fallbackData'>) {
  if (!endpoint) return fallbackData;
  return getContent(endpoint).catch(() => fallbackData);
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
