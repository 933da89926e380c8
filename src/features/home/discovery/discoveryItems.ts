import { getContent } from '@/api/discovery';
import type { DiscoveryItem } from '@/api/records/discovery';

/** Tracked once the member has seen the block. Empty unless all its items are of the same kind. */
export type DiscoveryData = { iWines?: number[]; iUsers?: number[]; campaign?: string };

/** Resolves to `undefined` without an endpoint, or if its request fails. */
export const fetchItems = async (endpoint?: string) =>
  endpoint ? getContent(endpoint).catch(() => undefined) : undefined;

/** Returns the ids if every item has one. */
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
