import { ConsumptionTypeKey } from './bottles';

export type ConsumptionTypeInfo = {
  iConsumptionType: ConsumptionTypeKey;
  /** Long text: drop-downs and bottle details. */
  ConsumptionType: string;
  /** Short text: bottle lines. */
  ShortType: string;
};

const kind = (iConsumptionType: ConsumptionTypeKey, ConsumptionType: string, ShortType: string) => ({
  iConsumptionType,
  ConsumptionType,
  ShortType,
});

/** In the order of the drop-down. The texts match the service's. */
export const CONSUMPTION_TYPES: readonly ConsumptionTypeInfo[] = [
  kind(ConsumptionTypeKey.DRANK_FROM_CELLAR, 'Drank from my cellar', 'Drank'),
  kind(ConsumptionTypeKey.GAVE_AS_GIFT, 'Gave away as a gift', 'Gifted'),
  kind(ConsumptionTypeKey.RESTAURANT_PURCHASE, 'Restaurant purchase', 'Restaurant'),
  kind(ConsumptionTypeKey.SOLD_OR_TRADED, 'Sold or traded', 'Sold'),
  kind(ConsumptionTypeKey.SPOILED_AND_RETURNED, 'Spoiled (corked/oxidized) and returned to vendor', 'Returned'),
  kind(ConsumptionTypeKey.HAD_A_TASTE, 'Had a taste', 'Tasted'),
  kind(ConsumptionTypeKey.DROPPED_OR_BROKE, 'Dropped or broke', 'Dropped'),
  kind(ConsumptionTypeKey.SPOILED_NOT_RETURNED, 'Spoiled (corked/oxidized) but not returned', 'Spoiled'),
  kind(ConsumptionTypeKey.MISSING_OR_DRANK, 'Missing or presumed drunk', 'Missing'),
  kind(ConsumptionTypeKey.DONATED, 'Donated', 'Donated'),
  kind(ConsumptionTypeKey.CONSUMED_BY_FAMILY, 'Consumed by a family member or spouse', 'Drank family'),
  kind(ConsumptionTypeKey.DRANK_FROM_FRIENDS_CELLAR, "Drank from a friend's cellar", 'Drank friend'),
  kind(ConsumptionTypeKey.USED_FOR_COOKING, 'Used for cooking', 'Cooking'),
  kind(ConsumptionTypeKey.BROUGHT_TO_TASTING, 'Brought to a tasting', 'Brought tasting'),
];

const byKey = new Map<number | undefined, ConsumptionTypeInfo>(
  CONSUMPTION_TYPES.map((row) => [row.iConsumptionType, row]),
);

export const getConsumptionTypeForKey = (key?: number) => byKey.get(key);
export const getConsumptionTypeDisplayForKey = (key?: number) => byKey.get(key)?.ConsumptionType;
