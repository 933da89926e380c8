export const BottleState = {
  /** Bought, not yet delivered. */
  PENDING: -1,
  /** Drunk or otherwise removed; see `ConsumptionTypeKey`. */
  CONSUMED: 0,
  IN_MY_CELLAR: 1,
} as const;
export type BottleState = (typeof BottleState)[keyof typeof BottleState];

export const isConsumedBottle = (record: unknown) =>
  typeof record === 'object' &&
  record !== null &&
  'BottleState' in record &&
  record.BottleState === BottleState.CONSUMED;

export const ConsumptionTypeKey = {
  /** Removed from the records altogether. */
  DELETE_BOTTLE: 0,
  DRANK_FROM_CELLAR: 1,
  GAVE_AS_GIFT: 2,
  /** Was never in the member's cellar; has a price. */
  RESTAURANT_PURCHASE: 3,
  /** Has a revenue, but no consumption note. */
  SOLD_OR_TRADED: 4,
  SPOILED_AND_RETURNED: 5,
  /** Was never in the member's cellar. */
  HAD_A_TASTE: 6,
  DROPPED_OR_BROKE: 7,
  SPOILED_NOT_RETURNED: 8,
  MISSING_OR_DRANK: 9,
  DONATED: 10,
  CONSUMED_BY_FAMILY: 11,
  /** Was never in the member's cellar. */
  DRANK_FROM_FRIENDS_CELLAR: 12,
  USED_FOR_COOKING: 13,
  BROUGHT_TO_TASTING: 14,
} as const;
export type ConsumptionTypeKey = (typeof ConsumptionTypeKey)[keyof typeof ConsumptionTypeKey];

/** Size code by label. The gaps between the codes are sizes that the service no longer has. */
export const BottleSizeKey = {
  '1.5L': 1,
  '375ml': 2,
  '500ml': 3,
  '750ml': 4,
  '9.0L': 8,
  '5.0L': 9,
  '3.0L': 10,
  '6.0L': 11,
  '700ml': 16,
  '1.0L': 21,
  '187ml': 22,
  '200ml': 23,
  '12.0L': 24,
  '18.0L': 25,
  '250ml': 26,
  '620ml': 27,
  '16.0L': 28,
  '15.0L': 29,
  '300ml': 30,
  '100ml': 31,
  '27.0L': 32,
  '1.75L': 33,
  '3.78L': 34,
  '4.0L': 35,
  '330ml': 36,
  '50ml': 39,
  '1.125L': 41,
  '2.5L': 42,
  '2.0L': 43,
  '350ml': 44,
  '12oz': 45,
  '16oz': 46,
  '550ml': 47,
  '650ml': 48,
  '1.4L': 49,
  '1.88L': 50,
  '4.5L': 51,
  '720ml': 52,
  '275ml': 53,
  '2.25L': 54,
  '30.0L': 55,
  '6oz': 56,
} as const;
export type BottleSizeKey = (typeof BottleSizeKey)[keyof typeof BottleSizeKey];
export type BottleSizeLabel = keyof typeof BottleSizeKey;

/** `Vintage` of wines without one. */
export const NON_VINTAGE = 1001;

/** Shown in a form for several bottles when their values differ. */
export const MULTIPLE_BOTTLE_DEFAULT_VALUE = 'Multiple';

/** The same for fields that hold a code: size and consumption type. */
export const MIXED_CODE = -1;
