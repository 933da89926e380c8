import { hasBound } from './ranges';
import type { FilterKey, ScopeFilters, SwitchFilterKey } from './scopeFilters';

/** Ranges with a switch that includes bottles without the value. */
export const additionalFilterKeys = {
  vintage: ['includeNV'],
  price: ['includeMissingPrice'],
  value: ['includeMissingValue'],
  communityScore: ['includeNonRated'],
  personalScore: ['includeNonPersonalRated'],
} as const satisfies Partial<Record<FilterKey, SwitchFilterKey[]>>;

type CompoundFilterKey = keyof typeof additionalFilterKeys;
export type RangeSwitchKey = (typeof additionalFilterKeys)[CompoundFilterKey][number];

export const getIsCompoundFilter = (key: string): key is CompoundFilterKey => key in additionalFilterKeys;

const isEmpty = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.keys(value).length === 0 : typeof value !== 'string' || !value;

/** Ranges without bounds count as empty, and so do switches, whether on or off. */
export const isEmptyFilter = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.values(value).every(isEmpty) : isEmpty(value);

const COUNTS = 'true';

/**
 * The filters as `countEntries` expects them: a range and its switch count as one filter, set by a bound or by turning
 * the switch off.
 */
export function getMergedFilters(filters?: ScopeFilters): Record<string, unknown> | undefined {
  if (!filters) return undefined;
  const { includeNV, ...merged }: Record<string, unknown> = { ...filters };
  merged.includePendingDeliveries = filters.includePendingDeliveries === false ? COUNTS : undefined;
  for (const key of Object.keys(additionalFilterKeys) as CompoundFilterKey[]) {
    const isOpen = filters[additionalFilterKeys[key][0]] && !hasBound(filters[key]);
    merged[key] = isOpen ? [undefined] : COUNTS;
  }
  return merged;
}
